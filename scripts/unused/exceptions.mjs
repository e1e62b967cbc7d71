/**
 * What knip reports as unused and stays all the same: a reason, and what it covers. An entry is a package, a
 * file, or a file followed by names that it exports. An entry that is used again, or gone, fails the check.
 */
export const exceptions = {
  // Packages
  'The check starts it by its path.': ['@biomejs/biome'],
  "Its files are put into the map's page by `text:` imports, which knip takes for a package.": [
    'leaflet',
    'text',
  ],
  "Expo's configuration names it, although the client has no updates over the air.": ['expo-updates'],
  'The local platform reads its files into the panorama page.': ['pannellum'],
  'It comes with jest-expo, and a test asks for what stands in its place.': ['stacktrace-js'],

  // What the client offers although none of its screens needs it today
  'The test switch, for code that asks for the kind of build.': ['app/core/config.ts ISDEBUG'],
  "Sizes and colours under the kit's other names.": [
    'app/component/unused/chatStyleConstants.ts chatStyleConstants',
    'app/component/unused/indexTheme.ts',
    'app/component/screenScale.ts fontDisplay',
    'app/component/unused/commonStyles.ts global_mainColor multiStateColors',
    'app/core/utils/fontSize.ts dealFontSizeLock',
  ],
  'A second name of something that the screens use under its first.': [
    'app/account/certification/certStatus.ts idCardStatusText licenseStatusText',
    'app/component/media/MediaGridEditor.tsx MediaGridEditor2',
    'app/component/places/LocationMapView.tsx MapView',
    'app/core/utils/money.ts priceStr',
    'app/order/orderStatusUtils.ts getOrderStatusStrOlder',
    'app/wallet/goodsBatchPay.ts',
  ],
  'Short forms of what the language has, which complete their modules.': [
    'app/core/utils/json.ts jsonStringify',
  ],
  'Rules and labels of records that no screen shows in this form.': [
    'app/RealEstate/realEstateUtils.ts fillterProjectData',
    'app/core/merchantTypes.ts is365StoreSale365',
    'app/core/utils/enterpriseLabels.ts getMerchantStatus',
    'app/core/utils/productLabels.ts getSourProductStatusString',
    'app/merchantNews/newItem/itemHeights.ts getNewTextHeight',
    'app/message/timeLabels.ts dateConversionTimestamp',
    'app/order/orderParties.ts IsMineAfterSaleApply',
  ],
  'Operations of the cache of downloaded files and portraits that no screen asks for.': [
    'app/core/fileDownload/avatars.ts unRegheadMembersDownloadAllFile headDownloadFile',
    'app/core/fileDownload/fileRecords.ts deleteUrl getClearAll',
  ],
  'Actions that work, and to which no button leads.': [
    'app/core/mapKit.ts poiSearchKeyword',
    'app/core/messenger/groupEntry.ts dissolutionChatting',
    'app/core/routing/phone.ts TellCall',
    'app/pages/mainMine/sections/MineOrdersRow.tsx openOrderDetail',
  ],
  'Finished components that no screen embeds.': [
    'app/component/unused/StatusBarPlaceholder.tsx',
    'app/message/SelectableContactRow.tsx',
    'app/team/customers/partner/InviteCustomers.tsx InviteCustomerCard',
  ],
}

/**
 * Every route that the client knows by name, by the folder of the feature that owns it. One without a
 * screen yet takes any parameters and says so when it is opened. Building it needs no change here.
 */
export const knownRoutes = {
  team: `
    ActivityAndProductNew BusinessTeamHome BusinessTeamList ClientDetail ClientDetailByCompany
    ClientListByCopartner Clients ClientsManage CopartnerDetail CopartnerDetailByCompany
    CopartnerListByMore GoodsByClient MerchantClerkSearch MerchantClertApply OwnerClients
    RelateEnterpriseList SearchClients SellListByCopartner TeamManageIndex TeamManagerDetails
    TeamRecruitDynamicDetail TeamRecruitManage TeamRecruitShare TeamRecruitSquare
    TeamRecruitSquareExample TeamSalesman TeamSalesmanDetails TeamSalesmanRecruitPublic
    TeamUserAgentBank TeamUserMerchantDetail TeamUserRelationSearch TeamUserShareSearch`,
  goods: `
    ActivityAndProductNewVirtual ActivityEdit ActivityEditSpecification
    ActivityTypeAndProductTypeSelect ActivityTypeSelect AddFreight AddGood AgencyApplyManage
    EventCategoryPage EventType FreightList FreightTemplateEditor FreightTemplateUsage
    GroupApplicationForAgency GroupApplicationForAgencyApply GroupCommanderSourcePlaza
    GroupGoodsDetail GroupGoodsManagement MerchantActivityNewTagSelect
    MerchantCardCategorySelectPage MerchantEventList MerchantHomeCategorySelectPage
    MerchantsChannelRelevantOnSale MerchantsChannelSourceAgentManagent MerchantsChannelSourceApply
    MerchantsChannelSourceManagement PageAgentGoods PageSelfGoods ProductActivityNew
    ProductActivityNewSpecification ProductCategoryPage ProductEdit ProductEditSpecification
    ProductEditSpecificationVirtual ProductEditVirtual ProductNewSpecification
    ProductNewSpecificationVirtual ProductSourceList ProductSourceNewSuccess
    ProductSourceUpdateAgentList ProductUpdateSellToAgent WarehouseManage AgentPriceChangeList`,
  message: `
    AddQuickReplyPage AgentGroupChatSettings CreatingAgentGroup IMAddAdministrator
    IMAdministratorList IMAuditToList IMCheckMoreGroupMember IMCreateGroup IMCreatePartnerGroup
    IMDeleteAdministratorList IMDeleteGroupMembers IMForwardSessionPage IMForwardingGroupList
    IMGroupApply IMGroupChatPage IMGroupChatSettings IMGroupMembersManager IMInviteGroupMembers
    IMMyGroupList IMSelectGroupCard IMSelectInvitedMerchants IMSelectedPartner IMSendRedEnvelopePage
    IMSessionList IMSingleChatPage IMinvitationBranch MerchantClerkQrcode MerchantNewsDetail
    MerchantsChannelSelectAgency QuickReplyPage RedEnvelopeAddAttachment SessionSearchView
    redEnvelopeReceiveList shareIm`,
  customerData: `
    AgentOverview CustomerData CustomerOverview MemberManeger PartnerOverview SearchViewController
    SubbranchManeger ViewMoreAgentProduceList ViewMoreMember ViewMoreRecordList`,
  promoter: `
    AgentUpgradeEntry MineAgent MineAgentInvite MinePromoter MinePromoterApply MinePromoterLearning
    MinePromoterOverdue MinePromoterPartner MinePromoterPromoter MinePromoterRecord MinePromoterTeam
    MinePromoterTeamPartner MinePromoterTeamPromoter PromoterCoupons PromoterEarnings PromoterHtml5
    PromoterInvite365 PromoterInviteExclusive PromoterInviteInfo365 PromoterInviteInfoExclusive
    PromoterManager ShareInvitationPoster WillIncome`,
  account: `
    AuthcIdentityCard AuthcPromoterIdentity CustomerServicePage FillTheInformation
    FillTheInformationComplete Help HelpVersion LicenseTemplate Login LoginAppleView LoginAuthcPhone
    LoginPhone MerchantAddressAdd MineAddress MineAuthc MineAuthcApple MineAuthcPhone
    MineAuthcPhoneComplete MineAuthcPhoneUnbinding MineAuthcWechat MineChangePassword MineNickName
    MineProfile MineRemoveAccount MineResetPassword MineResetPayPassword Register ShareQrcode
    ShippingAddressEdit`,
  wallet: `
    BalanceDeductionDeatil BalanceRechargeCouponSelect BalanceRechargeRule BalanceRecord
    BalanceRecordDetail BankCardCamera BankCardNew BankCardNewCompany BankCardNewPersonal
    IdCardCamera IntegralAndGrowthValueDetail IntegralAndGrowthValueRecord MemberBalanceRecharge
    MemberCardDetail MemberCardList MerchantProductCouponSelect MineBankCardList MineBankCardManager
    MineCouponManager MineMerchantBankCard MineWallet PayPasswordSet UserThirdPathPay
    WalletBankCardNew WalletCashWithDrawalFinish WalletCashWthdrawal WalletPaymentOfOrdersPayDetail
    WalletSettlementCardHistory WalletSettlementWithdrawalCompany WalletWithdrawalCompanyHistory`,
  home: `
    BoutiqueShopping MerchantDragonList Recommend ShoppingCartList SpecialOfferEventPage`,
  'pages/mainClerk': `
    BrewHository DailyPosterDetail DailyPosterList ExchangeClerkRecord MerchantCardHolderDetails
    MerchantClerkApplyList MerchantClerkFavorite MerchantClerkBrowsingOccasion MerchantClerkOccasionDetail
    MerchantClerkOccasionEditInfo MerchantClerkOccasionNew MerchantClerkOccasionQrcode
    MerchantClerkTempNew MerchantClertDetail MyBusinessCardList PointsDetail SearchBusinessCard
    SearchListInClerk TeamRecruitNormalPoster TemporaryClerkList`,
  'card/detail': `
    CameraPicturesImageView GreetingCard IMMerchantClerksManager MediaCard MerchantClertEdit
    MerchantClertNoteEdit MerchantClertNoteList PartnerRecruitPosterShare PosterCard
    RelateMerchantList SelectCardTemplate WorkCard`,
  merchantCheckin: `
    CheckInIdCardCamera CheckinMerchantTypeDetail CheckinOfficeDocTemplate CheckinPictureExample
    CheckinServicesHtmlPage CorporateAccountInformation EsignHtmlContent MerchantAddServices
    MerchantCheckinSelect MerchantEnter MerchantEnterCertificate MerchantEnterInputName
    MerchantEnterPromoter MerchantEnterProtocol MerchantEnterTicket MerchantInfoAuditEdit
    MerchantNatureSelect MerchantPastTicket MerchantRenew MerchantTypeBuy MerchantTypeBuyIntro
    MerchantUpgrade MerchantUpgradeRenew MineMerchantManageEditItem PaymentStepInfo
    PersonalProtocolSign ProtocolDetailPage ProtocolSign ProtocolSignConfirm ProtocolSubmit
    ProtocolSubmitAudit`,
  shell: `
    ChooseClient MainHome`,
  share: `
    ChoosePosterProduct EnterpriseQrCode GoodsSetPoster MerchantClerkOccasionJoin MineQrcodePage
    MineQrcodePicture OrderNumberSubmit PosterEditor PosterPrintPreview Scan ShareLiveRoomPoster
    SharePoster`,
  component: `
    CitySelect HtmlContent LocationFullScreen LocationSelect MediaPageView MineLearningHtml
    PlayVideoView`,
  merchantNews: `
    Comlpaints HomeMerchantNewsPage MerchantDynamicPage MerchantExhibition MerchantNewsAdd
    MerchantNewsEdit MerchantNewsManager MerchantNewsTypeManager NewsGoodsSelect`,
  order: `
    CustomerOrderDetail CustomerOrderManagerIssueTab EventOrderPaySuccess ExpressDetail
    MerchantOrderDetail MerchantReturnLogisticsAgree OrderMerchantManagePage PermissionOrderFinish
    ProductAfterService ProductAfterServiceReturn SearchListInOrder SubmitLogisticsNumber
    TimeSelectView WalletPaymentOfOrders`,
  'pages/mainMine': `
    CustomerOrderManager FolderDownload FolderIndex ManagedMerchantSelect MerchantAlbumManager
    MerchantQualificationEdit MerchantTakedownDetail MerchantsChannelPendingNotice
    MineMerchantManage MineMerchantManageEditAdrr MyBrowseRecordLists PermissionMerchantManager
    Setting`,
  product: `
    EventOrderConfirm FreightRulesView LogisticsDetail MerchantProduct ProductOrderInputView
    ShoppingCart ShoppingCartCouponSelect ShoppingCartSubmit ShoppingCartSubmitAddress`,
  notice: `
    FeedbackAdd HelpCenterHome JoinDetail JoinDetailList MerchantOrderManager
    MerchantsChannelCooperator MessageCenterList MessageNotifySetting MessageService PushTogether
    RadarMessageList ServiceIndex Statistics WalletSettlementWaitingBill`,
  shortVideo: `
    GroupSourcePlazaExample LearningMoreMaterials MerchantShortVideoHome MineLearningGarden
    MineLearningGardenManager MineLearningWordPlayerPage ShortVideoDetailList
    ShortVideoDetailListSecond ShortVideoDraftPage ShortVideoEdit ShortVideoEventSelectPage
    ShortVideoImageSelect ShortVideoManager ShortVideoPage ShortVideoPublish`,
  RealEstate: `
    GuideRealEstate LayoutDetail ProductListByRealEstate ProjectDetail ProjectListPage RealEstate
    RealEstateGoodDetail RealEstateGoodList`,
  core: `
    Html5Advert`,
  liveplay: `
    LiveForDetails LiveInfoEditor LiveManagementListView LivePalyRoomView LivePermissionManage
    LivePrecastList LivePushRoomView LiveRecordedList LiveRoomPasswordSet LiveStartSet`,
  'pages/myFavorite': `
    MerChantBankTagList MerChantBankTagListSelect MerChantRankList MerchantDiscoveryPage
    MerchantRecommendSearch MerchantSearchList MerchantTagList MyFavorite RecommendMerchant
    RecommendMerchantExample RecommendMerchantList SearchAllContentPage SearchHistory
    SearchMyFavorite SearchProduct TagListMerChant`,
} as const

type Split<Text, Gap extends string, Found = never> = Text extends `${infer First}${Gap}${infer Rest}`
  ? Split<Rest, Gap, Found | First>
  : Found | Text

export type KnownRoute = Exclude<Split<Split<(typeof knownRoutes)[keyof typeof knownRoutes], '\n'>, ' '>, ''>

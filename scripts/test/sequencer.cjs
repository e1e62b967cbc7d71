/** Lets Jest run the files in the order in which they are named. By itself it knows what takes long only from former runs. */
module.exports = class {
  sort(files) {
    return files
  }
  cacheResults() {}
}

#pragma once

#include <string>

#include "src/app/NotBuilt.h"

/// The keys with which this device proves itself to the platform server.
class zupSaveData {
 public:
  static zupSaveData* sharedZupSaveData() {
    static zupSaveData data;
    return &data;
  }

  /// For the next request, once.
  void setNextKey(const std::string& key) { nextKey_ = key; }
  const std::string& getNextKey() const { return nextKey_; }
  void setMemberValue(int /*value*/) { notBuilt("zupSaveData::setMemberValue"); }
  void removeKeyAndCloseWeb() { notBuilt("zupSaveData::removeKeyAndCloseWeb"); }

 private:
  std::string nextKey_;
};

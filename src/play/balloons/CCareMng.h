#pragma once

#include <cstdint>
#include <string>

#include "engine/Geometry.h"
#include "src/app/NotBuilt.h"

class Furniture;

/// Care that friends give each other's shops.
class CCareMng {
 public:
  struct tCareInfo {
    int64_t memberNo = 0;
    int care = 0;
    std::string picture;
  };
  bool isCaredToday = false;

  static CCareMng* sharedMng() {
    static CCareMng manager;
    return &manager;
  }

  void init() { notBuilt("CCareMng::init"); }
  void ClearBalloonList() { notBuilt("CCareMng::ClearBalloonList"); }
  void ClearProfileList() { notBuilt("CCareMng::ClearProfileList"); }
  void ClearCareHomeList() { notBuilt("CCareMng::ClearCareHomeList"); }
  void clearFriendCareInfo() { notBuilt("CCareMng::clearFriendCareInfo"); }
  void addHomeCareInfo(const tCareInfo& /*info*/) { notBuilt("CCareMng::addHomeCareInfo"); }
  void addFriendCareInfo(const tCareInfo& /*info*/) { notBuilt("CCareMng::addFriendCareInfo"); }
  /// A friend's picture or a care balloon over that piece, if its kind needs care.
  void addProfileWithKind(Furniture& /*piece*/) { notBuilt("CCareMng::addProfileWithKind"); }
  void addFriendProfileWithKind(Furniture& /*piece*/) { notBuilt("CCareMng::addFriendProfileWithKind"); }
  void addBalloonWithKind(Furniture& /*piece*/) { notBuilt("CCareMng::addBalloonWithKind"); }
  /// What came of the care that is on its way: a kind and an amount, or -1 and the reply's code.
  void setCareResult(int /*kind*/, int /*amount*/) { notBuilt("CCareMng::setCareResult"); }

  /// Whether one of them took the tap, at a point of the window.
  bool touchEndedWithLocation(Point /*window*/) {
    notBuilt("CCareMng::touchEndedWithLocation");
    return false;
  }
  void setVisibleProfileBalloon(bool /*isVisible*/) { notBuilt("CCareMng::setVisibleProfileBalloon"); }
};

#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/Geometry.h"
#include "engine/Ref.h"
#include "src/app/UpperLayerInterface.h"
#include "src/play/balloons/CCareBalloon.h"
#include "src/play/balloons/ZupSendDataCare.h"

/// Friends care for the furniture in each other's shops: they clean, adjust or refill it with one tap. Somebody who
/// has done this is called a helper. In the player's own shop, photos show his helpers, and a tap on each photo earns
/// a small reward. In a friend's shop, the player may care for one piece a day. A tap on a photo there shows who that
/// person is.
class CCareMng : public Ref {
 public:
  /// A helper: somebody who has cared for this shop.
  struct tCareInfo {
    int64_t memberNo = 0;
    int careId = 0;       // the server's number of this care
    std::string picture;  // the address of the photo
  };

  static CCareMng* sharedMng();

  // Called when replies arrive
  /// Shows a photo of each person who has cared for this shop. Replaces the earlier photos and balloons.
  void showHelpers(const std::vector<tCareInfo>& helpers);
  /// Shows a balloon over each piece that still needs care, unless the player has cared for this shop today.
  void offerCare();
  bool hasCaredToday = false;
  /// Handles the reply to the player's care. `amount` is what it earns, or 0 if the server has refused. Returns false
  /// if it has refused, or if the player's care isn't waiting for a reply any more.
  bool setCareResult(Reward kind, int amount);
  /// Handles the reply to the player's thanks. If the server has refused them, their rewards are taken back.
  void setThanksResult(bool isAccepted);
  /// Called before the player signs out. Sends his last thanks and then forgets them. Otherwise, if the server
  /// refused them later, their rewards would be taken from whoever signs in next.
  void clearPlayerData();

  /// Handles a tap at a point of the window. Returns whether it has hit a balloon or a photo.
  bool touchEndedWithLocation(Point windowPoint);
  /// Removes the balloons that ask for care.
  void ClearBalloonList();
  /// Removes the photos of those who have cared for this shop.
  void ClearProfileList();
  /// Shows or hides the photos of those who have cared for this shop, including photos that arrive later.
  void setVisibleProfileBalloon(bool areVisible);

  /// Called by the balloon whose gauge is full. The others disappear, because one care a day is allowed.
  void onCareGiven();

 private:
  void startCare(CCareBalloon& balloon);
  void thank(const Ptr<CCareProfile>& photo);
  /// Sends the thanks that were collected in `thanks_`.
  void ProcessReward_Profile();

  Ptr<CCareBalloon> caredBalloon_;
  bool isCareRequested_ = false;  // a care is waiting for the server's reply
  bool areProfilesVisible_ = true;
  std::vector<ZupSendDataCare::CareReward> thanks_;      // not sent yet
  std::vector<ZupSendDataCare::CareReward> sentThanks_;  // the reply is still to come
};

/// Opens the profile of the person on a photo, in a friend's shop. Implemented in features/social.
class FriendProfileOpener : public UpperLayerInterface<FriendProfileOpener> {
 public:
  /// Despite its name, opens the profile and returns nothing.
  virtual void getFriendProfile(int64_t memberNo) = 0;

 protected:
  ~FriendProfileOpener() = default;
};

#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/Geometry.h"
#include "engine/Ref.h"
#include "src/app/UpperLayerInterface.h"
#include "src/play/balloons/CCareBalloon.h"
#include "src/play/balloons/ZupSendDataCare.h"

/// Lets friends care for the furniture in each other's shops. In the player's own shop, photos show the helpers. A
/// tap on a photo thanks that helper, and earns a small reward. In a friend's shop, the player may care for one piece
/// a day, and a tap on a photo shows who that helper is.
class CCareMng : public Ref {
 public:
  /// A helper.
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
  bool hasCaredToday = false;  // in this friend's shop
  /// Handles the reply to the player's care. `kind` and `amount` say what the care earns; the amount is 0 if the
  /// server has refused. Returns true if the player gets the reward.
  bool handleCareReply(Reward kind, int amount);
  /// Handles the reply to the player's thanks. If the server has refused them, their rewards are taken back.
  void handleThanksReply(bool isAccepted);
  /// Called before the player signs out. Sends the last thanks and then forgets them. If the server refuses thanks,
  /// their rewards are taken back, and that must not happen to the next player.
  void clearPlayerData();

  /// Handles a tap at a point of the window. Returns whether it has hit a balloon or a photo.
  bool touchEndedWithLocation(Point windowPoint);
  /// Removes the balloons that ask for care.
  void ClearBalloonList();
  /// Removes the photos of those who have cared for this shop.
  void ClearProfileList();
  /// Shows or hides the photos of those who have cared for this shop, including photos that arrive later.
  void setVisibleProfileBalloon(bool areVisible);

  /// Called when the gauge of a balloon is full and the reward has dropped. Removes the other balloons, because one
  /// care a day is allowed.
  void onCareGiven();

 private:
  void startCare(CCareBalloon& balloon);
  /// Thanks the helper on the photo, after a tap.
  void thank(const Ptr<CCareProfile>& photo);
  /// Sends the thanks that were collected in `unsentThanks_`.
  void ProcessReward_Profile();

  Ptr<CCareBalloon> balloonInUse_;  // over the piece that the player is caring for
  bool isCareRequested_ = false;    // a care is waiting for the server's reply
  bool arePhotosVisible_ = true;
  // These lists have one element for each helper whom the player has thanked
  std::vector<ZupSendDataCare::CareReward> unsentThanks_;
  std::vector<ZupSendDataCare::CareReward> sentThanks_;  // until the server replies
};

/// Opens the profile of the person on a photo, in a friend's shop. Implemented in features/social.
class FriendProfileOpener : public UpperLayerInterface<FriendProfileOpener> {
 public:
  /// Despite its name, opens the profile and returns nothing.
  virtual void getFriendProfile(int64_t memberNo) = 0;

 protected:
  ~FriendProfileOpener() = default;
};

#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/Geometry.h"
#include "engine/Ref.h"
#include "src/app/FromAbove.h"
#include "src/play/balloons/CCareBalloon.h"
#include "src/play/balloons/ZupSendDataCare.h"

/// Care that friends give each other's shops. At home those who came have left their photos, each with a small
/// reward; in a friend's shop the player may look after one piece a day, and asks who else was here.
class CCareMng : public Ref {
 public:
  struct tCareInfo {
    int64_t memberNo = 0;
    int care = 0;
    std::string picture;
  };

  static CCareMng* sharedMng();

  // Replies tell what there is to show
  /// Who has looked after the shop shown, one photo a piece, in place of those before.
  void showCarers(const std::vector<tCareInfo>& carers);
  /// What nobody has looked after asks for care, unless the player has cared here today.
  void offerCare();
  bool isCaredToday = false;
  /// What the care earns that was asked for; nothing when it was refused. False then, and when nobody waits for an
  /// answer any more.
  bool setCareResult(Reward kind, int amount);
  /// The friends are thanked. A refusal takes back what they had brought.
  void setThanksResult(bool isAccepted);
  /// Whom he has just thanked is told before he signs out. Whoever signs in next owes nothing for it.
  void forgetPlayer();

  /// Whether one of them took the tap, at a point of the window.
  bool touchEndedWithLocation(Point window);
  void ClearBalloonList();
  void ClearProfileList();
  /// Whether the photos of those who were here are to be seen, also of those still to be told of.
  void setVisibleProfileBalloon(bool areVisible);

  /// For the balloon whose gauge is full: nobody else asks any more.
  void careIsGiven();

 private:
  void startCare(CCareBalloon& balloon);
  void thank(const Ptr<CCareProfile>& photo);
  void ProcessReward_Profile();

  Ptr<CCareBalloon> current_;
  bool isCareAsked_ = false;  // the server has still to answer
  bool areProfilesVisible_ = true;
  std::vector<ZupSendDataCare::Reward> thanks_, sentThanks_;
};

/// Who a photo in a friend's shop shows is told by a screen above.
class CareProfiles : public FromAbove<CareProfiles> {
 public:
  virtual void getFriendProfile(int64_t memberNo) = 0;

 protected:
  ~CareProfiles() = default;
};

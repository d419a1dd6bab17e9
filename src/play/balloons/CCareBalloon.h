#pragma once

#include <cstdint>

#include "engine/Callback.h"
#include "engine/Node.h"
#include "src/play/effects/EffectManager.h"

class Furniture;
class Sprite;

/// Describes how players can care for one kind of furniture in a friend's shop.
struct CareKind {
  int furnitureKind;     // a furniture::Kind
  const char* icon;      // shown in the balloon that asks for care
  float balloonHeight;   // how far above the furniture the balloon hangs, in points
  const char* taskText;  // the text that is shown during the care
};

/// A balloon over a piece of furniture that asks for care, or shows who has cared for it. It moves with the piece,
/// and disappears with it.
class FurnitureBalloon : public Node {
 public:
  explicit FurnitureBalloon(const Furniture& piece);

  /// How friends care for that piece; null if it needs no care.
  static const CareKind* careKindOf(const Furniture& piece);

  bool belongsTo(const Furniture& piece) const;
  /// Whether the care earns beauty products, as for a cabinet. For other furniture it earns gold.
  bool earnsBeautyProducts() const;
  virtual bool isHit(Point windowPoint) const = 0;
  /// Shows or hides the balloon. While the shop is being furnished, the balloon is hidden in any case.
  void setShouldShow(bool shouldShow);
  bool hasPhoto() const { return hasPhoto_; }

 protected:
  const CareKind& careKind() const { return careKind_; }
  void showPhoto(int64_t memberNo);

  Ptr<Sprite> picture_;  // what is shown now: the bubble with the icon, the gauge, or the framed photo

 private:
  void followPiece();

  const int pieceId_;
  const CareKind& careKind_;
  bool shouldShow_ = true;
  bool hasPhoto_ = false;
};

/// A balloon that asks the player to care for a piece of furniture in a friend's shop. After a tap, a gauge starts to
/// fill. When the gauge is full and the server has replied, the reward drops.
class CCareBalloon : public FurnitureBalloon {
 public:
  /// `onCareGiven` is called when the gauge is full and the reward has dropped.
  CCareBalloon(const Furniture& piece, const Callback<>& onCareGiven);

  bool isHit(Point windowPoint) const override;
  void onTouchBalloon();
  /// Call this when the server has accepted the care. The reward drops when the gauge is full, or earlier if the
  /// player leaves the shop.
  void setReward(Reward kind, int amount);
  /// Drops a reward at a point of the map's layer, together with the hearts that every care earns.
  static void dropReward(Reward kind, int amount, Point mapPosition);
  /// Shows the icon that asks for care. Call this again if the server has refused the care.
  void showRequest();
  /// Removes the balloon after that time. Until then, it ignores taps. Call this when the player has cared for
  /// another piece, because only one care a day is allowed.
  void disappearAfter(float seconds);

  void onExit() override;

 private:
  void advanceGauge();
  /// Drops the reward, because the gauge is full and the server has replied.
  void EndProgress();

  static constexpr int fullPercent = 100;

  const Callback<> onCareGiven_;
  Ptr<Sprite> gauge_;
  int gaugePercent_ = 0;
  Reward reward_ = Reward::gold;
  int rewardAmount_ = 0;  // the amount of the reward; 0 before the server's reply and after the reward has dropped
  bool isDisappearing_ = false;
};

/// The photo of somebody who has cared for a piece of furniture.
class CCareProfile : public FurnitureBalloon {
 public:
  CCareProfile(const Furniture& piece, int64_t memberNo, int careId);

  bool isHit(Point windowPoint) const override;
  int64_t memberNo() const { return memberNo_; }
  /// The server's number of this care.
  int careId() const { return careId_; }
  /// What a tap on the photo earns: gold, or beauty products if the piece is a cabinet.
  static constexpr int goldReward = 100, productReward = 1;
  /// Drops that reward, after a tap.
  void onTouchProfile();

 private:
  const int64_t memberNo_;
  const int careId_;
};

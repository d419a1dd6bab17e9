#pragma once

#include <cstdint>

#include "engine/Callback.h"
#include "engine/Node.h"
#include "src/play/effects/EffectManager.h"

class Furniture;
class Sprite;

/// Players can do their friends a favour by caring for the furniture in their shops. This takes one tap: the player
/// then adjusts, cleans or refills the piece. This record describes the care for one kind of furniture.
struct CareKind {
  int kind;  // a furniture::Kind
  const char* icon;
  float height;          // how far above the furniture the balloon hangs, in points
  const char* taskText;  // the text that is shown during the care
};

/// A balloon over a piece of furniture. It follows the piece when that is moved, and disappears with it.
class FurnitureBalloon : public Node {
 public:
  explicit FurnitureBalloon(const Furniture& piece);

  /// How friends care for that piece; null if it needs no care.
  static const CareKind* careKindOf(const Furniture& piece);

  bool belongsTo(const Furniture& piece) const;
  /// Whether the care earns beauty products, as for a cabinet. For other furniture it earns gold.
  bool earnsBeautyProducts() const;
  virtual bool isHit(Point windowPoint) const = 0;
  /// Shows or hides the balloon. While the shop is being furnished it is always hidden.
  void setShouldShow(bool isWanted);
  /// Whether somebody has cared for the piece, so that his photo is shown.
  bool hasPhoto() const { return hasPhoto_; }

 protected:
  const CareKind& careKind() const { return careKind_; }
  /// The point of the map's layer where rewards drop.
  Point rewardPosition() const;
  /// Shows the framed photo of the member who has cared for the piece.
  void showPhoto(int64_t memberNo);

  Ptr<Sprite> frame_;

 private:
  void followPiece();

  const int pieceId_;
  const CareKind& careKind_;
  bool shouldShow_ = true;
  bool hasPhoto_ = false;
};

/// Asks for care in a friend's shop. The player gives it with one tap. Then a gauge fills, and waits for the server's
/// reply when it is full.
class CCareBalloon : public FurnitureBalloon {
 public:
  /// `onGiven` is called when the gauge is full and the reward has dropped.
  CCareBalloon(const Furniture& piece, const Callback<>& onGiven);

  bool isHit(Point windowPoint) const override;
  /// Starts the care, after a tap.
  void onTouchBalloon();
  /// Call this when the server has accepted the care. The reward drops when the gauge is full, or at once if the
  /// player leaves before.
  void setReward(Reward kind, int amount);
  /// Drops a reward at a point of the map's layer, together with the hearts that every care earns.
  static void dropReward(Reward kind, int amount, Point mapPosition);
  /// Shows the request for care, at first and again after the server has refused.
  void showRequest();
  /// Ignores taps from now on, and disappears after `seconds`, because the player has cared for another piece.
  void disappearAfter(float seconds);

  void onExit() override;

 private:
  void advanceGauge();
  /// Drops the reward, because the gauge is full and the server has replied.
  void EndProgress();

  static constexpr int fullPercent = 100;

  const Callback<> onGiven_;
  Ptr<Sprite> gauge_;
  int percent_ = 0;
  Reward reward_ = Reward::gold;
  int amount_ = 0;  // 0 until the server has replied, and again when the reward has dropped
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

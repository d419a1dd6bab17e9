#pragma once

#include <cstdint>

#include "engine/Callback.h"
#include "engine/Node.h"
#include "src/play/effects/EffectManager.h"

class Furniture;
class Sprite;

/// What a friend can do for a piece of furniture.
struct CareKind {
  int kind;  // of the furniture
  const char* icon;
  float height;      // of the balloon over the piece
  const char* task;  // what he is doing, while he does
};

/// Something small over a piece of furniture: it stays over it where the piece goes, and is gone when the piece is.
class OverFurniture : public Node {
 public:
  explicit OverFurniture(const Furniture& piece);

  /// Null for furniture that needs no care.
  static const CareKind* careOf(const Furniture& piece);

  bool isOver(const Furniture& piece) const;
  /// A cabinet is worth beauty products, everything else gold.
  bool isForMaterial() const;
  virtual bool isHit(Point window) const = 0;
  /// Whether it is to be seen, as long as the shop isn't being furnished.
  void setWanted(bool isWanted);
  /// Somebody has cared for it.
  bool hasPhoto() const { return hasPhoto_; }

 protected:
  const CareKind& care() const { return care_; }
  /// On the map's layer: where its rewards drop.
  Point place() const;
  /// The friend's photo in a frame.
  void showPhoto(int64_t memberNo);

  Ptr<Sprite> frame_;

 private:
  void follow();

  const int piece_;
  const CareKind& care_;
  bool isWanted_ = true;
  bool hasPhoto_ = false;
};

/// Asks for care in a friend's shop. One tap gives it: a gauge fills meanwhile, and waits for the server's word.
class CCareBalloon : public OverFurniture {
 public:
  /// `given` is called once the care has been seen to be done.
  CCareBalloon(const Furniture& piece, const Callback<>& given);

  bool isHit(Point window) const override;
  void onTouchBalloon();
  /// It was given. What it earns drops when the gauge is full, or when the player leaves before.
  void reward(Reward kind, int amount);
  /// That, and the hearts for every care, at a place of the map's layer.
  static void earn(Reward kind, int amount, Point at);
  /// It was refused: the balloon asks again.
  void ask();
  /// Another piece had the care: it sinks away after so many seconds, and hears no tap any more.
  void withdraw(float after);

  void onExit() override;

 private:
  void progress();
  void EndProgress();

  static constexpr int full = 100;

  const Callback<> given_;
  Ptr<Sprite> gauge_;
  int percent_ = 0;
  Reward reward_ = Reward::gold;
  int amount_ = 0;  // 0 while the server is silent, and when it is paid
  bool isWithdrawn_ = false;
};

/// The photo of somebody who has looked after a piece.
class CCareProfile : public OverFurniture {
 public:
  CCareProfile(const Furniture& piece, int64_t memberNo, int care);

  bool isHit(Point window) const override;
  int64_t memberNo() const { return memberNo_; }
  int careId() const { return careId_; }
  /// Drops what the player gets for it.
  static constexpr int gold = 100, material = 1;
  void onTouchProfile();

 private:
  const int64_t memberNo_;
  const int careId_;
};

#pragma once

#include <optional>

#include "src/ui/UIBase.h"

class FurnitureFunc;
class GCharacter;
class ProgressTimer;

/// A bubble over finished work: gold at a piece of furniture, or experience over a clerk. A tap asks the server for
/// it, and a ring fills meanwhile. When the ring is full and the answer is here, the reward drops.
class CIconCollecting : public UIBase {
 public:
  CIconCollecting(const GCharacter& clerk, int experience);
  CIconCollecting(const FurnitureFunc& piece, int gold);

  bool isOf(int work, int kind) const { return work_ == work && kind_ == kind; }
  bool isOverClerk(int clerkId) const;
  /// Whether it was tapped, and the server hasn't answered.
  bool isAwaitingAnswer() const { return isAsked_ && !confirmed_; }

  /// The server has answered, and only the ring isn't full yet.
  bool isConfirmed() const { return confirmed_.has_value(); }

  /// False when it was tapped before.
  bool onTouchBackground();
  /// That much is the player's. He has it at once when the bubble has gone meanwhile.
  void confirm(int amount);
  void drop();

  void onEnter() override;
  void onExit() override;

 private:
  CIconCollecting(int kind, int work, int value, int over, int questTarget, Point offset);
  void createControl(const SpriteResource& element) override;
  void onTapped() { onTouchBackground(); }
  /// The feet of what it stands over, while that is there.
  std::optional<Point> target() const;
  void follow();
  void ringIsFull();
  /// What it brings, now that it is settled; nothing the second time.
  int settle();

  const int kind_;  // a WorkData::Kind
  const int work_;
  const int value_;
  const int over_;  // the clerk's or the piece's id
  const int questTarget_;
  const Point offset_;

  Ptr<cUIButton> button_;
  Ptr<ProgressTimer> ring_;
  bool isAsked_ = false;
  bool isRingFull_ = false;
  std::optional<int> confirmed_;
};

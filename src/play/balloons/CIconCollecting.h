#pragma once

#include <optional>

#include "src/ui/UIBase.h"

class FurnitureFunc;
class GCharacter;
class CircularGauge;

/// A bubble over finished work: gold over a piece of furniture, or experience over a clerk. A tap requests the reward
/// from the server, and a ring starts to fill. The reward drops when the ring is full and the reply has arrived.
class CIconCollecting : public UIBase {
 public:
  CIconCollecting(const GCharacter& clerk, int experience);
  CIconCollecting(const FurnitureFunc& piece, int gold);

  /// `kind` is a WorkData::Kind: it says whether the reward is for furniture or for a clerk.
  bool belongsTo(int workId, int kind) const { return workId_ == workId && kind_ == kind; }
  bool isOverClerk(int clerkId) const;
  /// Whether the bubble was tapped, and the server hasn't replied yet.
  bool isAwaitingReply() const { return isRequested_ && !confirmedAmount_; }

  /// Whether the server has granted the reward, which hasn't dropped yet.
  bool isConfirmed() const { return confirmedAmount_.has_value(); }

  /// Requests the reward, after a tap. Returns false if it can't be requested, for example because it already was.
  bool onTouchBackground();
  /// Call this when the server has granted the reward. If `amount` is 0, the player gets the expected amount. If the
  /// bubble was removed meanwhile, the reward is added to the player's totals at once.
  void confirmReward(int amount);
  /// Drops the reward and removes the bubble.
  void dropReward();

  void onEnter() override;
  void onExit() override;

 private:
  CIconCollecting(int kind, int workId, int expectedAmount, int targetId, int characterOrFurnitureKind, Point offset);
  void createControl(const SpriteResource& element) override;
  void onTapped() { onTouchBackground(); }
  /// Where the clerk or the piece of furniture stands; nullopt if it is gone.
  std::optional<Point> targetPosition() const;
  void followTarget();
  void onRingFull();
  /// Completes the work and returns its reward. Returns 0 before the server's reply, and when called again.
  int completeWork();

  const int kind_;  // a WorkData::Kind
  const int workId_;
  const int expectedAmount_;
  const int targetId_;                  // the clerk's or the piece's id
  const int characterOrFurnitureKind_;  // a clerk's number in the table of characters, or the kind of furniture
  const Point offset_;                  // from the feet of the clerk or the piece to the bubble

  Ptr<cUIButton> button_;
  Ptr<CircularGauge> ring_;
  bool isRequested_ = false;
  bool isRingFull_ = false;
  std::optional<int> confirmedAmount_;  // the reward that the server has granted
};

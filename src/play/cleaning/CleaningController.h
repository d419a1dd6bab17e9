#pragma once

#include <cstdint>
#include <vector>

#include "engine/Geometry.h"
#include "engine/Ref.h"

class CleaningView;
class DirtyThing;

/// Cleaning the shop, one's own or a friend's. In a clean-up five things lie there at once, and there is an award
/// when the last is gone; otherwise rubbish comes now and then.
class CleaningController : public Ref {
 public:
  CleaningController();
  ~CleaningController() override;

  /// Dirt has gathered in the player's own shop, and he is no beginner.
  static bool isCleanUpDue();
  void startAtHome();
  /// One that is due, or the rest of one that the player has left half done here; false when there is neither.
  bool startCleanUp(bool isDue);
  /// A clean-up. In a shop without room for it, what found a place lies there all the same.
  void startCleaningMode(size_t things = most);
  void startCleaningModeAtGamePlaying();
  /// Which of both the shop shown needs, as the server tells.
  void MakeAllTrashWithTime(int64_t visitTerm);
  void finishCleaningMode();

  /// Whether the tap was for rubbish, at a point of the window or as far from it.
  bool touchCleanEndedWithLocation(Point window, float margin = 20);
  void updateFrame(float seconds);

  const std::vector<Ptr<DirtyThing>>& rubbish() const { return rubbish_; }

 private:
  static constexpr size_t most = 5;
  enum Mode { resting, cleanUp, duringPlay };

  // CleaningRubbish.cpp: where it comes from
  void clear();
  bool addRubbish();
  void addInTime(float seconds);
  void dropLost();

  void countLeft();
  void sweepUp(const Ptr<DirtyThing>& thing);
  void giveAward();

  const Ptr<CleaningView> view_;
  std::vector<Ptr<DirtyThing>> rubbish_;
  Mode mode_ = resting;
  float sinceLast_ = 0;  // seconds since rubbish came, or could have come
};

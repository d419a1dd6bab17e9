#pragma once

#include <cstdint>
#include <vector>

#include "engine/Geometry.h"
#include "engine/Ref.h"

class CleaningView;
class DirtyThing;

/// Lets the player clean his own shop or a friend's. In a clean-up, five pieces of rubbish appear at once, and there
/// is an award when the last one is gone. At other times, single pieces appear now and then.
class CleaningController : public Ref {
 public:
  CleaningController();
  ~CleaningController() override;

  /// Whether a clean-up is due in the player's own shop. Beginners don't get any yet.
  static bool isCleanUpDue();
  /// Starts or continues a clean-up in the player's own shop. If there is none, single pieces of rubbish appear.
  void placeRubbishAtHome();
  /// Starts a clean-up if one is due, or continues one that the player hasn't finished in this shop. Returns false if
  /// there is neither.
  bool startOrContinueCleanUp(bool isDue);
  /// Starts a clean-up with that many pieces of rubbish. If not all of them fit into the shop, there is no award.
  void startCleaningMode(size_t pieces = maxRubbish);
  /// Lets single pieces of rubbish appear now and then.
  void startCleaningModeAtGamePlaying();
  /// Starts a clean-up if nobody has visited the shop for a long time, which the server reports as `visitTerm`.
  /// Otherwise single pieces of rubbish appear in the player's own shop.
  void MakeAllTrashWithTime(int64_t visitTerm);
  /// Removes all rubbish, because the shop closes.
  void finishCleaningMode();

  /// Sweeps up rubbish at a point of the window, or at most `margin` points away. Returns whether there was any.
  bool touchCleanEndedWithLocation(Point windowPoint, float margin = 20);
  /// Call this once a frame.
  void updateFrame(float seconds);

  const std::vector<Ptr<DirtyThing>>& rubbish() const { return rubbish_; }

 private:
  static constexpr size_t maxRubbish = 5;
  enum Mode { inactive, cleanUp, singlePieces };

  // Defined in CleaningRubbish.cpp: these add and remove rubbish
  void removeAllRubbish();
  bool addRubbish();
  void addRubbishOccasionally(float seconds);
  void removeMisplacedRubbish();

  void updateRubbishCount();
  void sweepUp(const Ptr<DirtyThing>& thing);
  void giveAward();

  const Ptr<CleaningView> view_;
  std::vector<Ptr<DirtyThing>> rubbish_;
  Mode mode_ = inactive;
  float secondsSinceRubbishChance_ = 0;  // seconds since rubbish last had a chance to appear
};

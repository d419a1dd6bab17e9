#pragma once

#include <cstdint>
#include <vector>

#include "engine/Geometry.h"
#include "engine/Ref.h"

class CleaningView;
class DirtyThing;

/// Lets the player clean his own shop or a friend's. In a clean-up, five pieces of rubbish appear at once, and there
/// is an award when the last one is gone. At other times, single pieces appear in the player's own shop.
class CleaningController : public Ref {
 public:
  CleaningController();
  ~CleaningController() override;

  /// Whether rubbish has gathered in the player's own shop since his last visit. Always false below level 3.
  static bool isCleanUpDue();
  /// Starts a clean-up in the player's own shop if one is due, or continues one that the player has left unfinished.
  /// Otherwise lets single pieces of rubbish appear now and then.
  void placeRubbishAtHome();
  /// Starts a clean-up if `isDue` is true. Otherwise continues a clean-up that the player has left unfinished in
  /// this shop. Returns false if there is none.
  bool startOrContinueCleanUp(bool isDue);
  /// Starts a clean-up with that many pieces of rubbish. If the shop has no room for all of them, the player gets no
  /// award.
  void startCleaningMode(size_t pieceCount = maxRubbish);
  /// Lets single pieces of rubbish appear now and then.
  void startCleaningModeAtGamePlaying();
  /// Starts a clean-up if nobody has visited the shop for a long time: then the server sends 100 as `absenceCode`.
  /// Otherwise single pieces of rubbish appear in the player's own shop, and nothing changes in a friend's shop.
  void MakeAllTrashWithTime(int64_t absenceCode);
  /// Removes all rubbish, because the player leaves the shop.
  void finishCleaningMode();

  /// Sweeps up the rubbish at a point of the window, or at most `margin` points beside it. Returns whether there was
  /// any. Does nothing while another piece is being swept up.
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
  void sweepUp(const Ptr<DirtyThing>& listElement);
  void giveAward();

  const Ptr<CleaningView> view_;
  std::vector<Ptr<DirtyThing>> rubbish_;
  Mode mode_ = inactive;
  float secondsSinceRubbishDecision_ = 0;  // since the game last decided whether a single piece appears
};

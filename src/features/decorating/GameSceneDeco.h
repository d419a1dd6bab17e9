#pragma once

#include <string>

#include "engine/Geometry.h"
#include "engine/Ref.h"
#include "src/app/IntPoint.h"

class CursorCircle;
class DecoBar;
class PopupTwoButton;
struct FurnitureData;

/// The shop being furnished: nobody is in it, and the player either places what he brings from the furniture shop, or
/// moves, turns and puts away what stands there. The furniture shop's screen comes and goes over it:
///
///   GameSceneDeco::begin();                           when the screen opens
///   GameSceneDeco::current()->handOver(row, false);   it has closed: he carries the piece
///   GameSceneDeco::current()->exitDecoMode();         or it was closed without a choice
///
/// What he holds is with the map (FurnitureSelection.h), what it costs is in furnitureTrade.h.
class GameSceneDeco : public Ref {
 public:
  /// Null while the shop isn't being furnished.
  static GameSceneDeco* current() { return current_; }
  /// Whoever is in the shop leaves it. Does nothing when furnishing has begun already.
  static void begin();
  /// It ends here and now: nothing is saved, and nobody comes back.
  static void release();
  ~GameSceneDeco() override;

  // The furniture shop's screen
  /// The player chose it, to buy it or out of his store, and he may have it. As soon as its pictures are here it lies
  /// on the map.
  void handOver(const FurnitureData& item, bool fromStore);
  /// He has chosen nothing yet, and may go elsewhere.
  void awaitChoice();
  /// Asks, and sells one out of his store. The screen stays open; the list of what he has follows by itself.
  void sell(const FurnitureData& item);
  void openShop();

  /// He takes up what stands there from now on.
  void startRelocateMode();
  /// What he still holds goes back to where it was, the shop is saved, and everybody comes back.
  void exitDecoMode();
  /// After it has moved or turned, or new walls have come: each piece stands before what is behind it.
  void showHeld();

  // His fingers on the map, in points of the window
  void touchBegan(Point point);
  void touchMoved(Point point);
  /// A second finger has landed: what the first has just taken up was not meant.
  void touchJoined();
  void touchEnded(Point point);
  /// Whether the map stays where it is under them.
  bool isDisableMapTileMove() const;

  // GameSceneDecoProcess.cpp: the buttons around what he holds
  void processAfterCancelButton();
  void processAfterSelectButton();
  void processAfterRotateButton();
  void processAfterKeepButton();
  /// The same floor or wallpaper everywhere.
  void processAllBatchButton();

 private:
  GameSceneDeco() = default;

  const FurnitureData* chosen() const;
  void generateObject();
  void pictureArrived(const std::string& file);
  void showShopAgain() const;
  void showBar(bool isRelocating);
  void putDown();
  void createCircleCursor();
  void removeCircleCursor();
  void withdrawQuestion();

  // GameSceneDecoProcess.cpp
  void leaveItThere();
  void buy(bool isEverywhere);
  void offerNext();

  inline static Ptr<GameSceneDeco> current_;

  int chosenItem_ = 0;  // its number in the catalogue
  bool isFromStore_ = false;
  IntPoint nextTile_;  // where it is to lie at first
  bool isOnItsWay_ = false;
  Point viewedFrom_;  // where the map lay when he came
  float viewedAt_ = 1;

  Ptr<DecoBar> bar_;
  Ptr<CursorCircle> cursor_;
  Weak<PopupTwoButton> question_;  // about what he holds, or sells
  bool isCarrying_ = false;
  Point grip_;  // from the finger to the middle of the tile
};

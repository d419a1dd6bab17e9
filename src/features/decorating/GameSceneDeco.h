#pragma once

#include <string>

#include "engine/Geometry.h"
#include "engine/Ref.h"
#include "src/app/IntPoint.h"

class CursorCircle;
class DecoBar;
class PopupTwoButton;
struct FurnitureData;

/// The mode in which the player furnishes the shop. The shop is empty of people. The player places pieces from the
/// furniture shop, or moves, turns and puts away the pieces that are already there. The furniture shop's screen opens
/// and closes on top of this mode:
///
///   GameSceneDeco::begin();                               when the screen opens
///   GameSceneDeco::current()->placeNewPiece(row, false);  when the screen has closed after a choice
///   GameSceneDeco::current()->exitDecoMode();             when the screen has closed without a choice
///
/// FurnitureSelection keeps the piece that the player is holding. Purchases and sales are in furnitureTrade.h.
class GameSceneDeco : public Ref {
 public:
  /// Null while the shop isn't being furnished.
  static GameSceneDeco* current() { return current_; }
  /// Starts furnishing, and sends all people out of the shop. Does nothing if furnishing has already begun.
  static void begin();
  /// Ends furnishing at once. The shop isn't saved, and the people don't return.
  static void release();
  ~GameSceneDeco() override;

  /// Call this when the player has chosen a piece, either to buy it or from the storage, and is allowed to place it.
  /// The piece appears on the map as soon as its pictures are loaded.
  void placeNewPiece(const FurnitureData& item, bool fromStorage);
  /// Call this when another screen has replaced the furniture shop. Unlike exitDecoMode(), this doesn't end
  /// furnishing.
  void continueWithoutPiece();
  /// Asks the player, and then sells one piece from the storage. The furniture shop stays open, and updates its list
  /// when the server has replied.
  void askAndSell(const FurnitureData& item);
  /// Opens the furniture shop. If the player was moving furniture, the new layout is saved first.
  void openShop();

  /// From now on, the player can pick up the pieces that stand in the shop.
  void startRelocateMode();
  /// Ends furnishing. The shop is saved, and the people come back.
  void exitDecoMode();
  /// Updates the drawing order and the buttons around the held piece. Call this when the piece or the walls have
  /// changed.
  void updateHeldPiece();

  // Touches on the map, in window coordinates
  void touchBegan(Point point);
  void touchMoved(Point point);
  /// The finger no longer moves the piece. If it has only just picked up the piece, the piece is put down again.
  void stopCarrying();
  void touchEnded(Point point);
  /// Whether the finger must not move the map, for example because it carries furniture.
  bool isDisableMapTileMove() const;

  // GameSceneDecoProcess.cpp: the buttons of the ring around the held piece
  void processAfterCancelButton();
  /// Places the piece. A new one is bought first.
  void processAfterSelectButton();
  void processAfterRotateButton();
  /// Puts the piece into storage.
  void processAfterKeepButton();
  /// Offers the floor or wallpaper for the whole shop.
  void processAllBatchButton();

 private:
  GameSceneDeco() = default;

  const FurnitureData* chosenFurniture() const;
  /// Shows the chosen piece on the map.
  void generateObject();
  void onPictureDownloaded(const std::string& file);
  void restoreMapView() const;
  void showBar(bool isRelocating);
  /// Stops holding the piece. A new piece disappears, and an old one returns to its place.
  void cancelHeldPiece();
  /// These show and remove the ring of buttons.
  void createCircleCursor();
  void removeCircleCursor();
  void closeQuestion();

  // GameSceneDecoProcess.cpp
  void confirmPlacement();
  void buy(bool forWholeShop);
  void offerAnotherPiece();

  inline static Ptr<GameSceneDeco> current_;

  int chosenType_ = 0;  // the type (number in the catalogue) of the piece that the player has chosen
  bool isFromStorage_ = false;
  IntPoint nextPieceTile_;
  bool isLoadingPictures_ = false;
  Point mapPositionBefore_;   // position of the map before furnishing began
  float mapScaleBefore_ = 1;  // scale of the map at that time

  Ptr<DecoBar> buttonBar_;
  Ptr<CursorCircle> ring_;
  Weak<PopupTwoButton> question_;  // about the piece that the player wants to buy or sell
  bool isCarrying_ = false;        // a finger is moving the piece that the player is holding
  Point fingerToTile_;             // vector from the finger to the middle of the piece's tile
};

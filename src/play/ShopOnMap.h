#pragma once

#include "engine/Ref.h"

class Guests;

/// The shop that is shown, from its pictures to its people: put up once the server has told what it is, emptied while
/// the player furnishes it, and taken away for the next.
class ShopOnMap : public Ref {
 public:
  explicit ShopOnMap(Guests& guests);
  ~ShopOnMap() override;

  /// Its pictures are here. They are read beside the frame; the game's state is PlayState::loaded once it stands.
  void putUp();
  /// A few in each frame, once in a session, so that none is late when it is heard for the first time. False while
  /// some are missing.
  bool preloadSound();

  void emptyForFurnishing();
  /// Everybody comes back.
  void openAgain();

  /// Nothing and nobody is there any more; what clerks have finished can be collected another time.
  void takeAway();

 private:
  void picturesAreRead();

  const Ptr<Guests> guests_;
  Ptr<Ref> pictures_;  // while they are being read
  int preloadedSounds_ = 0;
};

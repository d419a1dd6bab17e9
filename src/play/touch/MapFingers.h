#pragma once

#include "engine/Callback.h"
#include "engine/Scene.h"
#include "src/play/touch/Fingers.h"

/// The player's fingers on the shop: one moves the map, two zoom it, and what he carries while he furnishes follows
/// them. Who takes a tap is the play scene's to say.
class MapFingers : public Layer {
 public:
  explicit MapFingers(const Callback<Point>& tapped);

  void touchesBegan(const std::vector<Touch>& touches) override;
  void touchesMoved(const std::vector<Touch>& touches) override;
  void touchesEnded(const std::vector<Touch>& touches) override;
  void touchesCancelled(const std::vector<Touch>& touches) override;

 private:
  const Callback<Point> tapped_;
  Fingers fingers_;
};

#pragma once

#include "engine/Callback.h"
#include "engine/Scene.h"
#include "src/play/touch/Fingers.h"

/// Handles touches on the shop. One finger moves the map and two fingers zoom it. In the furnishing mode, the
/// furniture that the player carries follows the finger. Outside this mode, `onTap` gets the position of each tap, in
/// window coordinates.
class MapGestures : public Layer {
 public:
  explicit MapGestures(const Callback<Point>& onTap);

  void touchesBegan(const std::vector<Touch>& touches) override;
  void touchesMoved(const std::vector<Touch>& touches) override;
  void touchesEnded(const std::vector<Touch>& touches) override;
  void touchesCancelled(const std::vector<Touch>& touches) override;

 private:
  const Callback<Point> onTap_;
  Fingers fingers_;
};

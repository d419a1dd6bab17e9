#pragma once

#include <functional>

#include "src/ui/UIBase.h"

/// The base class of pop-ups that tell the player about a prize. A light turns behind the pop-up, stars fly, and the
/// prize drops onto it like a stamp. The OK button closes the pop-up and then calls `then`.
class PrizePopup : public UIBase {
 public:
  using Then = std::function<void()>;

 protected:
  explicit PrizePopup(const Then& then) : then_(then) {}

  void createControl(const SpriteResource& element) override;
  void addTitle(const std::string& text);
  /// Shows the light and the stars. `sparks` is the name of a particle file, without ".plist".
  void celebrate(const std::string& sparks = "Particles/Licence");
  void stamp(Node* prize, Point at);
  void close();

 private:
  void onSelectYes();

  const Then then_;
};

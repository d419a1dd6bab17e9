#pragma once

#include <functional>

#include "src/ui/UIBase.h"

/// The base class of pop-ups that tell the player about a prize. A light turns behind the pop-up, stars fly, and the
/// prize drops onto the pop-up like a stamp. The OK button closes the pop-up and then calls `onClosed`.
class PrizePopup : public UIBase {
 public:
  using OnClosed = std::function<void()>;

 protected:
  explicit PrizePopup(const OnClosed& onClosed) : onClosed_(onClosed) {}

  void createControl(const SpriteResource& element) override;
  void addTitle(const std::string& text);
  /// Shows the light and the stars. `particleFile` is the name of a particle file, without ".plist".
  void celebrate(const std::string& particleFile = "Particles/Licence");
  void addWithStampEffect(Node* prize, Point prizePosition);
  /// Closes the pop-up without calling `onClosed`.
  void close();

 private:
  void onSelectYes();

  const OnClosed onClosed_;
};

#pragma once

#include <string>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// Lets the player take pictures of the shop. A tap anywhere except on the cancel button saves one in the phone's
/// album.
class CPannelScreenShot : public UIBase {
 public:
  static constexpr int screenState = inFront::screenshot;

  static CPannelScreenShot* create() { return new CPannelScreenShot; }

  void onEnter() override;
  bool touchBegan(const Touch& touch) override;
  void BackToGamePlay() override;

  /// The path of the last picture. Empty if there is none, or if it couldn't be saved.
  static inline std::string sImagePath;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  CPannelScreenShot();

  /// Saves a picture of the screen without this panel.
  void screenshot();
  void ShowUi() { setVisible(true); }
};

#pragma once

#include <string>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// Takes pictures of the shop. A tap anywhere saves one in the album.
class CPannelScreenShot : public UIBase {
 public:
  static constexpr int screenState = inFront::screenshot;

  static CPannelScreenShot* create() { return new CPannelScreenShot; }

  void onEnter() override;
  bool touchBegan(const Touch& touch) override;
  void BackToGamePlay() override;

  /// The path of the last picture; empty if there is none.
  static inline std::string sImagePath;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  CPannelScreenShot();

  /// Saves a picture of the screen without this panel.
  void screenshot();
  /// Shows the panel again after a picture was taken.
  void ShowUi() { setVisible(true); }
};

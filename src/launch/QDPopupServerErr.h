#pragma once

#include "src/ui/UIBase.h"

/// Tells the player why the game can't start: because of maintenance, or because the resources can't be downloaded.
/// This pop-up is a child of the title screen. While it is open, the title screen gets no touches.
class QDPopupServerErr : public UIBase {
 public:
  enum Kind { maintenance = 0, unstableNetwork = 1, fullStorage = 2 };

  explicit QDPopupServerErr(Kind kind);

  void onEnter() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  // The functions of the two buttons. What they do depends on `kind_`.
  void showDetailsOrDownloadAgain();
  void quitOrWait();

  const Kind kind_;
};

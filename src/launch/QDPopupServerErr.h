#pragma once

#include "src/ui/UIBase.h"

/// Tells the player why the title can't continue: because of maintenance, or because the resources can't be
/// downloaded. It is a child of the title, and the title gets no touches while it is open.
class QDPopupServerErr : public UIBase {
 public:
  enum Kind { maintenance = 0, unstableNetwork = 1, fullStorage = 2 };

  explicit QDPopupServerErr(Kind kind);

  void onEnter() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void showDetailsOrDownloadAgain();
  void quitOrWait();

  const Kind kind_;
};

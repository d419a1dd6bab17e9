#pragma once

#include "engine/Scene.h"
#include "src/ui/cUIButton.h"

/// A numbered message: a window with a title, a text and one button. Made by the PopupManager; what each number says
/// and does is a row of the table in PopupOneButtonKinds.cpp.
class PopupOneButton : public Layer {
 public:
  /// Whether there is a message of that number.
  static bool isKind(int kind);
  explicit PopupOneButton(int kind);

  int getM_nPopupType() const { return kind_; }
  void setMainText(const std::string& text);

  void onEnter() override;

 private:
  void initSmall();
  void initVisitBonus();
  void initGoldenKey();
  void showSales();
  void giveVisitBonus();
  void openWindow(const std::string& image, const std::string& folder);
  void addButton(const std::string& image, int fontSize, Color color, Point at);
  Sprite* addPicture(const std::string& image, const std::string& folder, Point at);
  Label* addLabel(const std::string& text, int fontSize, Color color, Point at);
  Label* addLabel(const std::string& text, Size box, int fontSize, Color color, Point at);
  void loopCheckTouched();
  void close();

  const int kind_;
  Ptr<Sprite> window_;
  Ptr<Label> message_;
  Ptr<cUIButtonAction> ok_;
};

#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/Fonts.h"
#include "src/ui/Ink.h"
#include "src/ui/UIScript.h"
#include "src/ui/ZupBaseLayer.h"
#include "src/ui/cUIButton.h"

class cZupSprite;

/// A screen laid out by a script. Its constructor calls load(); pictures without an id appear by themselves, and
/// createControl() is asked what to make of each of the others:
///
///   UIHelp::UIHelp() { load("UI_Resources/help.xml"); }
///
///   void UIHelp::createControl(const SpriteResource& element) {
///     if (element.id == "btn_close") addButton(element.id, {this, &UIHelp::onBtnClose}, "닫기");
///   }
///
/// It closes with BackToGamePlay(), which in most screens is returnToShop().
///
/// While it is in front it asks its buttons once a frame. A screen that has more to ask has a per-frame step of its
/// own, begun in its onEnter(), which calls pollButtons().
class UIBase : public ZupBaseLayer {
 public:
  /// Which of a screen's functions a tap on which element calls.
  template <class T>
  using Buttons = std::map<std::string, void (T::*)()>;

  UIBase();

  void onEnter() override;
  bool touchBegan(const Touch&) override { return true; }

 protected:
  /// False when there is no such script.
  bool load(const std::string& script);
  virtual void createControl(const SpriteResource& /*element*/) {}

  // Each makes what the script says of that id and adds it; null when the script doesn't know it.
  /// The button of most screens: it grows about its middle while it is pressed.
  cUIButtonAction* addButton(const std::string& id, const ZupSpriteTouch::Tapped& pressed,
                             const std::string& caption = "", int fontSize = 11, Color color = ink::caption,
                             int z = 50);
  /// A winking question mark. It explains the screen, unless there is something else to be told.
  cUIButtonAction* addHelpButton(const std::string& id, const ZupSpriteTouch::Tapped& pressed = {});
  cUIButton* createSpriteButton(const std::string& id, const std::string& caption = "", int fontSize = 10,
                                Color color = {}, int z = 0);
  cUIButton* createSpriteButton(Node* parent, const std::string& id, const std::string& caption, int fontSize,
                                Color color);
  cUIButtonAction* createSpriteButtonAction(const std::string& id, const std::string& caption = "", int fontSize = 10,
                                            Color color = {}, int z = 0);
  cUIButtonTab* createSpriteTabButton(const std::string& id, const std::string& caption = "", int fontSize = 10,
                                      Color color = {});
  cZupSprite* createSprite(const std::string& id, int z = 0);
  /// What createControl() does in most screens: a button for each of these, a picture for anything else.
  template <class T>
  void addControl(const SpriteResource& element, const Buttons<T>& buttons) {
    const auto pressed = buttons.find(element.id);
    if (pressed == buttons.end()) createSprite(element.id);
    else addButton(element.id, {static_cast<T*>(this), pressed->second});
  }
  /// A button that the script doesn't know.
  void addButton(cUIButton* button, int z) { adopt(button, this, z); }
  /// Asks the buttons made here, in order, and stops at the first that was tapped.
  bool pollButtons();

  /// The screen's name, at its upper left corner.
  void addHeading(const std::string& name);

  // Labels: places are in the script's pixels.
  Label* createDefaultTTF(const std::string& text, Point pixels, int fontSize, Color color, int z = 0);
  Label* createDefaultTTF(const std::string& text, Size box, fonts::Align align, Point pixels, int fontSize,
                          Color color);
  Label* createSpriteChildTTF(Node* parent, const std::string& text, Size box, fonts::Align align, Point pixels,
                              int fontSize, Color color);

  // What the script leaves to the screen, over everything it lays out. Places are in points.
  static constexpr int overScript = 415;
  Sprite* addPicture(const std::string& image, const std::string& folder, Point at, int z = overScript);
  Label* addText(const std::string& text, int fontSize, Color color, Point at, Point anchor = {0.5f, 0.5f},
                 int z = overScript);

  /// (0, 0) when the script doesn't know it.
  Point getPositionControl(const std::string& id) const;
  /// Of the first picture, which mostly is the background.
  void SetImageTrans(int opacity);

 private:
  void askButtons();
  void explain();
  /// Has pollButtons() ask it, for as long as it is part of the screen.
  template <class Button>
  Button* adopt(Button* button, Node* parent, int z);
  const SpriteResource* find(const std::string& id) const { return script_ ? script_->find(id) : nullptr; }

  const UIContiner* script_ = nullptr;
  std::vector<Ptr<cUIButton>> buttons_;
};

/*
 * Shows popups whose layout comes from a script and whose words and behaviour come from an
 * XmlMessage row. The constructor loads the script, adds the message and title labels and then
 * lets the row's show function add extras such as a guide, a glow or a prize. createControl()
 * decides for a script element whether it becomes a button, a photo, a sprite or nothing. OK
 * closes the popup and runs the row's onOk, while removeBuyWaitPopup() closes the payment notice
 * without an answer.
 */
#include "src/ui/PopupXmlOneButton.h"

#include <algorithm>
#include <array>

#include "engine/Actions.h"
#include "engine/Director.h"
#include "engine/Label.h"
#include "src/app/NotBuilt.h"
#include "src/app/Places.h"
#include "src/app/Text.h"
#include "src/app/ZupUtility.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/commerce/BoxPrize.h"
#include "src/features/commerce/PopupFirstBuyEvent.h"
#include "src/platform/UserPhotoManager.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/GameScene.h"
#include "src/ui/CPopupEffectSprite.h"
#include "src/ui/GuideFace.h"
#include "src/ui/Typewriter.h"
#include "src/ui/UserPhotoSprite.h"
#include "src/ui/XmlMessage.h"
#include "src/ui/cZupIcon.h"
#include "src/ui/popups.h"

namespace {

// The two fours have nothing to do with each other: this one is a sound, the next a message
// number.
constexpr int rewardSound = 4;
constexpr int questReward = 4;
constexpr int paymentWait = 47;
constexpr int photoSize = 9;

/// The script knows these, but they have no title picture.
bool isWithoutTitlePicture(int kind) { return kind >= 43 && kind <= 47 && kind != 46; }

bool showsMaterial(int kind) { return kind == 32 || kind == 36; }

}  // namespace

PopupXmlOneButton* PopupXmlOneButton::open(int kind, const Values& values) {
  const XmlMessage* message = XmlMessage::find(kind);
  // Null for an unknown number, with nothing built; notice() passes that null on to its caller.
  if (!message) return nullptr;
  auto* popup = new PopupXmlOneButton(*message, values);
  popup->setPopupAnimation();
  popups::open(popup, message->state, 99, message->state);
  return popup;
}

// Opens the popup with the row's own words and then replaces both, so the row supplies only the
// layout, button and actions.
PopupXmlOneButton* PopupXmlOneButton::notice(int kind, const std::string& title, const std::string& message) {
  PopupXmlOneButton* popup = open(kind);
  if (popup) popup->setLabelMainText(title, message);
  return popup;
}

PopupXmlOneButton::PopupXmlOneButton(const XmlMessage& message, const Values& values)
    : message_(message), values_(values) {
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(message.kind == questReward ? rewardSound
                                                                               : ZupSoundManager::popup);
  // createControl() reads message_ and values_, so both are set in the initializer list, before
  // the script is loaded.
  load(message.script);
  const auto add = [&](const MessageText& text) {
    // A text is placed from one of three origins: the corner {0, 0}, the middle of the game window
    // or the middle of this popup. In a window of 480 by 320, windowMiddle with an offset of {10,
    // -20} gives {250, 140}.
    const TextPlace& place = text.place;
    const Size window = place.from == TextPlace::windowMiddle ? director::windowSize() : size();
    const Point origin = place.from == TextPlace::corner ? Point{} : Point{window.width / 2, window.height / 2};
    return addText(text.text, text.size, place.color, origin + place.at, place.anchor);
  };
  messageLabel_ = add(message.message);
  titleLabel_ = add(message.title);
  // Comes last because a show function may change the labels, as showPrize() does.
  if (message.show) message.show(*this);
}

void PopupXmlOneButton::createControl(const SpriteResource& element) {
  // Buttons lie above the texts. The caption defaults to empty, and only the OK button is given
  // one, from the row.
  const auto add = [&](void (PopupXmlOneButton::*pressed)(), const char* caption = "") {
    constexpr int overTexts = 440;
    return addButton(element.id, {this, pressed}, caption, 11, ink::caption, overTexts);
  };
  const int kind = message_.kind;
  // The first match decides, and whatever isn't caught ends up as a plain sprite. Elements that
  // don't fit are dropped by returning: kind 45 loses its title picture while 46 keeps it. Of the
  // "lv" pictures only the one for the value stays, so 3 keeps "lv3". In the same way 0, 1 and 2
  // keep the licence, the furniture or the costume.
  if (element.id == "btn_ok") ok_ = add(&PopupXmlOneButton::onBtnOk, message_.button);
  else if (element.id == "btn_edit") add(&PopupXmlOneButton::onBtnEditPhoto);
  else if (element.id == "btn_logout") add(&PopupXmlOneButton::onBtnLogOut);
  else if (element.id == "btn_out") add(&PopupXmlOneButton::onBtnOut);
  else if (element.id == "sp_title" && isWithoutTitlePicture(kind)) return;
  else if (element.id == "sp_mtrl" && !showsMaterial(kind)) return;
  else if (element.id.starts_with("lv") && element.id != "lv" + IntToStr(values_.value)) return;
  else if (element.id == "sp_license" && values_.value != 0) return;
  else if (element.id == "sp_furniture" && values_.value != 1) return;
  else if (element.id == "sp_costume" && values_.value != 2) return;
  else if (element.id == "sp_profile_pic") {
    // Null when there is no photo of the player, and resetMyProfilePic() then has nothing to
    // change.
    photo_ = showPhotoOf(ZMPManagerAndroid::getInstance()->getMemberNo(), element.position);
  } else {
    createSprite(element.id);
  }
}

void PopupXmlOneButton::setLabelMainText(const std::string& title, const std::string& message) {
  titleLabel_->setText(title);
  messageLabel_->setText(message);
}

void PopupXmlOneButton::addLines(const std::string& text, float step, Point pixels, Color color, int fontSize) {
  // Each line becomes its own label, one step lower than the last. From y 200 with a step of 14
  // they lie at 200, 186 and 172. The point is a copy, so the caller's stays put.
  for (const std::string& line : ZupUtility::ArrayByString(text, "\n")) {
    createDefaultTTF(line, {450, static_cast<float>(fontSize) + 2}, fonts::Align::left, pixels, fontSize, color);
    pixels.y -= step;
  }
}

void PopupXmlOneButton::showGuide(Point eyes, Point mouth) { addChild(new GuideFace(eyes, mouth), 100); }

void PopupXmlOneButton::showGlow() {
  auto* glow = new CPopupEffectSprite;
  glow->CreateBgSprite();
  const Size window = director::windowSize();
  // Half the difference in size makes an area as big as the window share its middle with the
  // popup. For a popup of 280 by 200 in a window of 480 by 320 the corner is at {-100, -60}.
  glow->setPosition(Point{size().width - window.width, size().height - window.height} * 0.5f);
  addChild(glow, -1);
}

// Once typewriter_ is set, OK has to ask it before the popup may close.
void PopupXmlOneButton::type(const std::string& text) {
  typewriter_ = new Typewriter(text);
  typewriter_->setPosition({size().width / 2 - 45, size().height / 2 + 15});
  addChild(typewriter_, 100);
}

void PopupXmlOneButton::openBox() {
  // OK stays hidden until the animation is over, so it can't be pressed while the box is opening.
  hideOk();
  const Ptr<Sprite> light = addPicture("OpenBox", "UI_Resources/", {140, 147});
  const auto strip = frames::cut(ZupUtility::initTexture("ani_box", "UI_Resources/"), 4, 4);
  auto* box = new cZupSprite(strip.front());
  box->setPosition({140, 125});
  addChild(box, overScript);
  // The steps run in order: the frames, then hiding both box and light, then showing OK. The light
  // is captured as a Ptr, which keeps it alive until the call.
  box->run(actions::sequence({actions::animate(strip, 0.2f), actions::call([light](Node& self) {
                                light->setVisible(false);
                                self.setVisible(false);
                              }),
                              actions::call({this, &PopupXmlOneButton::showOk})}));
}

// The point is the photo's corner, not its middle. Without a photo nothing is added and null comes
// back.
Sprite* PopupXmlOneButton::showPhotoOf(int64_t memberNo, Point at) {
  Sprite* photo = UserPhotoManager::getInstance()->getUserPhoto(memberNo, photoSize);
  if (!photo) return nullptr;
  photo->setAnchor({0, 0});
  photo->setPosition(at);
  addChild(photo, 100);
  return photo;
}

void PopupXmlOneButton::showPrize() {
  const BoxPrize prize = BoxPrize::of(values_);
  // The two labels are turned into one line: the name ends at x 230 and the message begins at 235,
  // so names of any length meet the message at the same spot.
  titleLabel_->setAnchor({1, 0.5f});
  titleLabel_->setPosition({230, 120});
  titleLabel_->setColor(prize.color);
  messageLabel_->setAnchor({0, 0.5f});
  messageLabel_->setPosition({235, 120});
  // Only the name is new; the message is handed its own text back.
  setLabelMainText(prize.name, messageLabel_->text());
  if (prize.icon.empty()) return notBuilt("GameSceneMysteryBoxItemDP::initDPBox");
  constexpr std::array boxes = {"sp_license", "sp_furniture", "sp_costume"};
  // The names stand in the order of the values in createControl(), so the corner is that of the
  // box being shown. The value is clamped to the list: 7 counts as 2, and -1 as 0.
  const Point corner = getPositionControl(boxes[std::clamp(values_.value, 0, 2)]);
  // The prize is placed from the box's corner, with its name 42 above. A corner of {20, 60} puts
  // the icon at {70, 111} and the name at {70, 153}.
  const Point middle = corner + Point{50, 51};
  addPicture(prize.icon, "", middle);
  addText(prize.name, 10, {}, middle + Point{0, 42});
}

void PopupXmlOneButton::onBtnOk() {
  // While there is a typewriter and its press() returns false, the press goes to the text and the
  // popup stays open.
  if (typewriter_ && !typewriter_->press()) return;
  BackToGamePlay();
  popups::close(this);
  if (GameScene* play = ZupUtility::getGameScene(); play && message_.onOk) message_.onOk(*play, *this);
  ZupSoundManager::sharedData()->PlaySoundEffecIdx(ZupSoundManager::click);
}

// Can be called on a popup of any kind; all but number 47 ignore it. Neither the row's onOk nor
// the click sound is run, and the first-buy popup gets its controls back.
void PopupXmlOneButton::removeBuyWaitPopup() {
  if (message_.kind != paymentWait) return;
  BackToGamePlay();
  popups::close(this);
  if (GameScene* play = ZupUtility::getGameScene()) play->tell(&PopupFirstBuyEvent::setControlEnable, true);
}

void PopupXmlOneButton::resetMyProfilePic(Texture* picture) {
  if (!photo_ || !picture) return;
  photo_->setTexture(picture);
  // Fits the picture to a width of 50, the height following by the same factor: 200 wide gives
  // 0.25, and 25 gives 2. The texture is set first because the width is read from the sprite.
  photo_->setScale(50 / photo_->size().width);
  isPhotoChanged_ = true;
}

// Like the two handlers below, this only calls the platform and leaves the popup open.
void PopupXmlOneButton::onBtnLogOut() { ZMPManagerAndroid::getInstance()->logout(); }

void PopupXmlOneButton::onBtnOut() { ZMPManagerAndroid::getInstance()->unreigster(); }

void PopupXmlOneButton::onBtnEditPhoto() { ZMPManagerAndroid::getInstance()->OpenPhotoAlbum(); }

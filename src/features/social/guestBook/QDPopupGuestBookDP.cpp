#include "src/features/social/guestBook/QDPopupGuestBookDP.h"

#include "engine/Label.h"
#include "engine/Utf8.h"
#include "src/app/ZupUtility.h"
#include "src/app/paths.h"
#include "src/data/ZupSoundManager.h"
#include "src/features/social/guestBook/guestBookMessages.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/textColors.h"
#include "src/ui/uiutil.h"

namespace {

/// Turns "261223140500" into "12.23 14:05". Other formats stay as they are.
std::string dateText(const std::string& timestamp) {
  if (timestamp.size() != 12 || timestamp.find_first_not_of("0123456789") != std::string::npos) return timestamp;
  return timestamp.substr(2, 2) + "." + timestamp.substr(4, 2) + " " + timestamp.substr(6, 2) + ":" +
         timestamp.substr(8, 2);
}

/// Creates the text of an entry. Long messages get a smaller font. If that isn't enough, only the beginning is shown.
Label* createFittingText(const std::string& message, Size maxSize) {
  constexpr size_t maxBytes = 1000;  // measuring a very long text would take too much time
  const std::string text(utf8::truncated(message, maxBytes));
  Label* label = nullptr;
  for (const float fontSize : {10.f, 9.f, 8.f}) {
    label = new Label(text, fontFile, fontSize, {maxSize.width, 0}, Label::Align::left, textColors::brown);
    if (label->size().height <= maxSize.height) return label;
  }
  for (size_t bytes = text.size(); bytes > 0 && label->size().height > maxSize.height; bytes = bytes * 9 / 10)
    label->setText(std::string(utf8::truncated(text, bytes)) + "...");
  return label;
}

}  // namespace

QDPopupGuestBookDP::QDPopupGuestBookDP(const GUEST_BOOK_FILE& entry, const DeleteCallback& onDelete)
    : entry_(entry), onDelete_(onDelete) {
  setSize({308, height});
}

void QDPopupGuestBookDP::loadSprite() { load("UI_social/Image_UI_GuestBook/guestBookDP.xml"); }

void QDPopupGuestBookDP::createControl(const SpriteResource& element) {
  if (element.id == "pic_profile") showPhoto(element.position);
  else if (element.id == "btn_delete") deleteButton_ = onDelete_ ? createSprite(element.id, zAboveScript) : nullptr;
  else if (element.id == (entry_.isSecret ? "text_bubble_secret" : "text_bubble")) {
    if (Sprite* bubble = createSprite(element.id)) showText(*bubble);
  } else if (element.id == "secret_icon" && entry_.isSecret) {
    createSprite(element.id, zAboveScript);
  }
}

void QDPopupGuestBookDP::showPhoto(Point photoPosition) {
  addMemberPhoto(*this, photoPosition, entry_.writerMemberNo, UserPhotoSprite::width42, entry_.picture, /*z=*/1);
}

void QDPopupGuestBookDP::showText(Node& bubble) {
  constexpr Color orange{186, 66, 0}, grey{150, 126, 112};
  constexpr float left = 17, dateWidth = 62;
  const float right = bubble.size().width - (onDelete_ ? 34 : 12);  // leaves room for the delete button
  uiutil::fitText(uiutil::addText(bubble, entry_.name, 10, orange, {left, 53}, {0, 0.5f}), right - left - dateWidth);
  uiutil::addText(bubble, dateText(entry_.date), 8, grey, {right, 53}, {1, 0.5f});
  Label* message = createFittingText(entry_.message, {right - left, 38});
  message->setAnchor({0, 1});
  message->setPosition({left, 45});
  bubble.addChild(message);
}

bool QDPopupGuestBookDP::touchEndedWithLocation(Point point) {
  if (!containsWindowPoint(point)) return false;
  if (deleteButton_ && ZupUtility::PtInRectToSpace(deleteButton_, point)) {
    playEffect(ZupSoundManager::click);
    guestBookMessages::askToDeleteEntry([onDelete = onDelete_, id = entry_.id] { onDelete(id); });
  } else {
    onCallFn();  // tells the guest book that this entry was tapped
  }
  return true;
}

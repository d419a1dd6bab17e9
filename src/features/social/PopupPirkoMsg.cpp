#include "src/features/social/PopupPirkoMsg.h"

#include <algorithm>

#include "src/app/Text.h"
#include "src/app/paths.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/cFriendManager.h"
#include "src/features/staff/partTime/UITraining.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/callIfOpen.h"
#include "src/ui/Screen.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/messages/popups.h"
#include "src/ui/shortenName.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Color white{255, 255, 255}, plum{110, 46, 132};

/// The kinds of texts in the table of prepared texts.
enum TextKind {
  none = 0,
  invitesFriend,
  asksForHelp,
  aboutBeautyProducts,
  aboutCollection,
  asksToComeBack,
  asksUrgentlyToComeBack,
  asksForJob
};

/// Screen::open() shows the pop-up with a message about a part-time job. The argument is the friend's user id.
const Screen messageScreen({.state = inFront::messengerText,
                            .hud = Screen::asBefore,
                            .open = [](const auto& arguments) {
                              const Friend owner = cFriendManager::GetInstance()->GetFriendInfoByUserID(arguments[0]);
                              if (owner) PopupPirkoMsg::open({PopupPirkoMsg::partTimeJob, owner->memberNo});
                            }});

TextKind textKindFor(const PopupPirkoMsg::Message& message, const tFriendInfo* recipient) {
  switch (message.purpose) {
    case PopupPirkoMsg::invitation: return invitesFriend;
    case PopupPirkoMsg::collection:
      // A friend without the game is invited to play, and not asked for things of a collection.
      return recipient && recipient->nKind == tFriendInfo::messenger ? invitesFriend : aboutCollection;
    case PopupPirkoMsg::beautyProducts: return aboutBeautyProducts;
    case PopupPirkoMsg::helpInShop: return asksForHelp;
    case PopupPirkoMsg::partTimeJob: return asksForJob;
  }
  return none;
}

std::string nameOf(const Friend& person) {
  if (!person) return "";
  return person->strName.empty() ? person->strNickName : person->strName;
}

}  // namespace

void PopupPirkoMsg::open(const Message& message) { Screen::showPopup(new PopupPirkoMsg(message), screenState); }

PopupPirkoMsg::PopupPirkoMsg(const Message& message)
    : message_(message),
      recipient_(cFriendManager::GetInstance()->GetFriendInfoByMemberNo(message.recipientMemberNo)),
      preparedTexts_(pirkoMessageManager::getInstance()->getListByKind(textKindFor(message, recipient_.get()),
                                                                       message.collectionNumber)) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_social/pirko_msg.xml");
  addText("피르코톡 메세지 보내기", 13, white, {170, 234});
  addSenderAndRecipient();
  textLabel_ = new Label("", fontFile, 12, {186, 0}, fonts::Align::centre, textColors::caption);
  textLabel_->setPosition({154, 126});
  addChild(textLabel_, zAboveScript);
  pageNumberLabel_ = addText("", 9, plum, {316, 192}, {1, 0.5f});
  if (message.purpose == partTimeJob)
    addText("(알바 요청 메시지를 보내시면 보상을 2배로 받을 수 있어요!)", 8, plum, {150, 65});
  turnPages(0);
}

void PopupPirkoMsg::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == "btn_pirko") addButton(id, {this, &PopupPirkoMsg::onBtnPirko}, "메세지 보내기", 12);
  else if (id == "btn_cancel") addButton(id, {this, &PopupPirkoMsg::onBtnCancel}, "취소", 12);
  else if (id == "btn_left") addButton(id, {this, &PopupPirkoMsg::onSelectLeft});
  else if (id == "btn_right") addButton(id, {this, &PopupPirkoMsg::onSelectRight});
  else createSprite(id);
}

void PopupPirkoMsg::addSenderAndRecipient() {
  const auto addPhoto = [&](int64_t memberNo, int sizeType, Point photoPosition) {
    addMemberPhoto(*this, photoPosition, memberNo, sizeType, "", zAboveScript);
  };
  addPhoto(message_.recipientMemberNo, UserPhotoSprite::width25, {22, 179});
  uiutil::fitText(addText("To. " + nameOf(recipient_), 11, plum, {53, 192}, {0, 0.5f}), 210);
  addPhoto(Account::current().memberNo, UserPhotoSprite::width32, getPositionControl("sp_own") + Point{5, 6});
}

std::string PopupPirkoMsg::insertNames(const std::string& text, const std::string& userName,
                                       const std::string& friendName) {
  // Asterisks separate the fields of a message, so the text itself can't contain any.
  const std::pair<std::string, std::string> placeholders[] = {
      {"${user_name}", userName}, {"${friend_name}", friendName}, {"*", "☆"}};
  std::string result;
  for (size_t index = 0; index < text.size();) {
    const auto placeholder = std::ranges::find_if(
        placeholders, [&](const auto& each) { return text.compare(index, each.first.size(), each.first) == 0; });
    const bool isOrdinaryText = placeholder == std::end(placeholders);
    result += isOrdinaryText ? text.substr(index, 1) : placeholder->second;
    index += isOrdinaryText ? 1 : placeholder->first.size();
  }
  return result;
}

std::string PopupPirkoMsg::textForRecipient(const pirkoMessageData& text) const {
  const std::string& messengerName = platform().m_pirkoName;
  // In the prepared texts, the title 님 (Mr. or Ms.) follows the friend's name.
  return insertNames(text.message, shortenName(messengerName.empty() ? Account::current().nickname : messengerName),
                     shortenNameBeforeTitle(nameOf(recipient_)));
}

std::string PopupPirkoMsg::chosenText() const {
  return preparedTexts_.empty() ? "" : textForRecipient(*preparedTexts_[page_]);
}

void PopupPirkoMsg::turnPages(size_t pagesForward) {
  if (preparedTexts_.empty()) return;
  page_ = (page_ + pagesForward) % preparedTexts_.size();
  textLabel_->setText(chosenText());
  pageNumberLabel_->setText(MakeStr("%d / %d", static_cast<int>(page_ + 1), static_cast<int>(preparedTexts_.size())));
  if (pagesForward) playEffect(ZupSoundManager::click);
}

std::string PopupPirkoMsg::encodedMessage() const {
  std::string text = chosenText();
  // If the friend hasn't played for some days, the message also asks the friend to come back.
  enum { toAbsentFriend = 3, toLongAbsentFriend = 4 };
  const int kind = platform().m_msgKind;
  if (kind == toAbsentFriend || kind == toLongAbsentFriend) {
    const auto endings = pirkoMessageManager::getInstance()->getListByKind(
        kind == toAbsentFriend ? asksToComeBack : asksUrgentlyToComeBack, 0);
    if (!endings.empty()) text += " " + textForRecipient(*endings[0]);
  }
  // The field with the member number stays empty for people who aren't friends.
  const int friendKind = recipient_ ? recipient_->nKind : 0;
  const bool isFriend = friendKind >= tFriendInfo::messenger && friendKind <= tFriendInfo::gameFriend;
  std::string encoded = "1";  // the first of the seven fields is always 1
  for (const std::string& field :
       {std::to_string(message_.purpose), std::to_string(friendKind),
        std::string(recipient_ && recipient_->bMsgBlocked ? "true" : "false"),
        isFriend ? std::to_string(message_.recipientMemberNo) : "", std::to_string(message_.collectionNumber), text})
    encoded += "*" + field;
  return encoded;
}

void PopupPirkoMsg::onBtnPirko() {
  player().lastRecipientMemberNo = message_.recipientMemberNo;
  platform().SendMessagePIRKO(encodedMessage());
  message_.onSent();
  close();
}

void PopupPirkoMsg::onBtnCancel() {
  // Some messages double the pay of the next part-time job. This message isn't sent, so the usual pay applies again.
  platform().m_msgSource = platform().m_msgKind = platform().m_msgStage = 0;
  close();
}

void PopupPirkoMsg::close() {
  playEffect(ZupSoundManager::openedOrClosed);
  popups::close(this);
  if (ZupUtility::getGamePopupState() == UITraining::screenState)
    callIfOpen(&UITraining::onPopupTrainingLevelUp);  // asks whether to do the chosen job
}

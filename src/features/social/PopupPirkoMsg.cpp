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
  aboutMaterials,
  aboutCollection,
  missesFriend,
  missesFriendMuch,
  offersWork
};

/// The argument is the user id of a friend. The player wants to work part-time in that friend's shop.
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
      return recipient && recipient->nKind == tFriendInfo::messenger ? invitesFriend : aboutCollection;
    case PopupPirkoMsg::materials: return aboutMaterials;
    case PopupPirkoMsg::help: return asksForHelp;
    case PopupPirkoMsg::partTimeJob: return offersWork;
  }
  return none;
}

std::string nameOf(const Friend& person) {
  if (!person) return "";
  return person->strName.empty() ? person->strNickName : person->strName;
}

}  // namespace

void PopupPirkoMsg::open(const Message& message) { Screen::showPopup(new PopupPirkoMsg(message), sceneTag); }

PopupPirkoMsg::PopupPirkoMsg(const Message& message)
    : message_(message),
      friend_(cFriendManager::GetInstance()->GetFriendInfoByMemberNo(message.memberNo)),
      texts_(pirkoMessageManager::getInstance()->getListByKind(textKindFor(message, friend_.get()),
                                                               message.collection)) {
  playEffect(ZupSoundManager::popup);
  load("UI_social/pirko_msg.xml");
  addText("피르코톡 메세지 보내기", 13, white, {170, 234});
  addPeople();
  text_ = new Label("", fontFile, 12, {186, 0}, fonts::Align::centre, ink::caption);
  text_->setPosition({154, 126});
  addChild(text_, zAboveScript);
  pageNumber_ = addText("", 9, plum, {316, 192}, {1, 0.5f});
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

void PopupPirkoMsg::addPeople() {
  constexpr int small = 7, large = 1;
  const auto add = [&](int64_t memberNo, int size, Point at) {
    addMemberPhoto(*this, at, memberNo, size, "", zAboveScript);
  };
  add(message_.memberNo, small, {22, 179});
  uiutil::fitText(addText("To. " + nameOf(friend_), 11, plum, {53, 192}, {0, 0.5f}), 210);
  add(Account::current().memberNo, large, getPositionControl("sp_own") + Point{5, 6});
}

std::string PopupPirkoMsg::insertNames(const std::string& text, const std::string& userName,
                                       const std::string& friendName) {
  const std::pair<std::string, std::string> placeholders[] = {
      {"${user_name}", userName}, {"${friend_name}", friendName}, {"*", "☆"}};
  std::string filled;
  for (size_t at = 0; at < text.size();) {
    const auto placeholder = std::ranges::find_if(
        placeholders, [&](const auto& each) { return text.compare(at, each.first.size(), each.first) == 0; });
    const bool isPlain = placeholder == std::end(placeholders);
    filled += isPlain ? text.substr(at, 1) : placeholder->second;
    at += isPlain ? 1 : placeholder->first.size();
  }
  return filled;
}

std::string PopupPirkoMsg::withNames(const pirkoMessageData& text) const {
  const std::string& own = platform().m_pirkoName;
  return insertNames(text.message, shortenName(own.empty() ? Account::current().nickname : own),
                     shortenNameBeforeTitle(nameOf(friend_)));
}

std::string PopupPirkoMsg::chosenText() const { return texts_.empty() ? "" : withNames(*texts_[page_]); }

void PopupPirkoMsg::turnPages(size_t pages) {
  if (texts_.empty()) return;
  page_ = (page_ + pages) % texts_.size();
  text_->setText(chosenText());
  pageNumber_->setText(MakeStr("%d / %d", static_cast<int>(page_ + 1), static_cast<int>(texts_.size())));
  if (pages) playEffect(ZupSoundManager::click);
}

std::string PopupPirkoMsg::encodedMessage() const {
  std::string text = chosenText();
  // A friend who has been away is also asked to come back.
  const int kind = platform().m_msgKind;
  if (kind == 3 || kind == 4) {
    const auto endings =
        pirkoMessageManager::getInstance()->getListByKind(kind == 3 ? missesFriend : missesFriendMuch, 0);
    if (!endings.empty()) text += " " + withNames(*endings[0]);
  }
  const int friendKind = friend_ ? friend_->nKind : 0;
  const bool isKnown = friendKind >= tFriendInfo::messenger && friendKind <= tFriendInfo::player;
  std::string all = "1";
  for (const std::string& field :
       {std::to_string(message_.purpose), std::to_string(friendKind),
        std::string(friend_ && friend_->bMsgBlocked ? "true" : "false"),
        isKnown ? std::to_string(message_.memberNo) : "", std::to_string(message_.collection), text})
    all += "*" + field;
  return all;
}

void PopupPirkoMsg::onBtnPirko() {
  player().invitedFriend = message_.memberNo;
  platform().SendMessagePIRKO(encodedMessage());
  message_.onSent();
  close();
}

void PopupPirkoMsg::onBtnCancel() {
  platform().m_msgSource = platform().m_msgKind = platform().m_msgStage = 0;
  close();
}

void PopupPirkoMsg::close() {
  playEffect(ZupSoundManager::popup);
  popups::close(this);
  if (ZupUtility::getGamePopupState() == UITraining::sceneTag) callIfOpen(&UITraining::onPopupTrainingLevelUp);
}

#include "src/features/social/guestBook/QDPopupGuestBook.h"

#include <algorithm>
#include <cstdlib>

#include "engine/Label.h"
#include "src/app/Text.h"
#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/cFriendManager.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/social/guestBook/QDPopupGuestBookDP.h"
#include "src/features/social/guestBook/QDPopupGuestBookEdit.h"
#include "src/features/social/guestBook/ZupSendDataGuestBook.h"
#include "src/features/social/guestBook/guestBookMessages.h"
#include "src/features/social/visitFriend.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/play/callIfOpen.h"
#include "src/ui/Adviser.h"
#include "src/ui/Screen.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/lists/VerticalScroll.h"
#include "src/ui/messages/popups.h"
#include "src/ui/uiutil.h"

namespace {

constexpr Size listView{308, 216};

cFriendManager& friendManager() { return *cFriendManager::GetInstance(); }

int lastPage() {
  constexpr int entriesOnPage = 10;
  return (std::max(friendManager().m_nGuestBookTotal, 1) - 1) / entriesOnPage + 1;
}

/// The first argument is the owner's user id, or 0 for the player's own book.
const Screen guestBookScreen({.state = inFront::guestBook, .hud = Screen::asBefore, .open = [](auto& arguments) {
                                QDPopupGuestBook::open(arguments[0] ? arguments[0] : player().userId());
                              }});
const Screen deletionScreen({.state = inFront::guestBookDeletion, .hud = Screen::asBefore});
const Screen addWriterScreen({.state = inFront::guestBookFriend, .hud = Screen::asBefore});

}  // namespace

void QDPopupGuestBook::open(int owner) {
  if (findScreen<QDPopupGuestBook>()) return;
  playEffect(ZupSoundManager::popup);
  auto* book = new QDPopupGuestBook(owner);
  if (!Screen::showPopup(book, sceneTag)) return;
  book->requestPage(1);
}

QDPopupGuestBook::QDPopupGuestBook(int owner) : owner_(owner), entries_(new QDScroll(listView)) {
  constexpr Color white{255, 255, 255};
  load("UI_social/Image_UI_GuestBook/guestBook.xml");
  addText("방명록", 15, white, {size().width / 2, size().height - 17});
  pageNumber_ = addText("", 11, ink::brown, {272, 25});
  addChild(emptyHint_ = new Adviser({146, 43}));
  emptyHint_->setScale(0.9f);
  entries_->initScroll(QDPopupGuestBookDP::height);
  entries_->setPosition({118, 44});
  addChild(entries_);
  setArrowBtn();
}

bool QDPopupGuestBook::isOwn() const { return owner_ == player().userId(); }

int64_t QDPopupGuestBook::ownerMemberNo() const {
  if (isOwn()) return platform().getMemberNo();
  if (isVisitingFriend() && owner_ == friendManager().visitedUserId()) return player().shownMemberNo;
  const Friend owner = friendManager().GetFriendInfoByUserID(owner_);
  // A stranger's book is opened from the profile card, so the last profile is the owner's.
  return owner ? owner->memberNo : friendManager().m_myProfile.memberNo;
}

void QDPopupGuestBook::createControl(const SpriteResource& element) {
  if (element.id == "btn_ok") addButton(element.id, {this, &QDPopupGuestBook::onBtnEdit}, "방명록쓰기");
  else if (element.id == "btn_cancle") addButton(element.id, {this, &QDPopupGuestBook::onBtnCancel}, "닫 기");
  else if (element.id == "tap_profile") addOwner(element.id);
  else if (element.id == "arrow_left_on")
    leftArrow_ = addButton(element.id, {this, &QDPopupGuestBook::onBtnArrowLeft}, "다음");
  else if (element.id == "arrow_right_on")
    rightArrow_ = addButton(element.id, {this, &QDPopupGuestBook::onBtnArrowRight}, "이전");
  else if (element.id == "arrow_left_off") addDisabledArrow(element.id, "다음");
  else if (element.id == "arrow_right_off") addDisabledArrow(element.id, "이전");
  else if (element.id != "new_mark") createSprite(element.id);
  else if (platform().m_guestBookNew && isOwn()) createSprite(element.id, zAboveScript);
}

/// Adds an arrow that does nothing. The real button covers it if there are more pages in this direction.
void QDPopupGuestBook::addDisabledArrow(const std::string& id, const char* caption) {
  constexpr Color faint{150, 140, 160};
  if (Sprite* arrow = createSprite(id))
    uiutil::addText(*arrow, caption, 11, faint, {arrow->size().width / 2, arrow->size().height / 2 + 1});
}

void QDPopupGuestBook::addOwner(const std::string& id) {
  constexpr int photoSize = 11;
  constexpr float middle = 46, width = 80;
  Node* card = addButton(id, {this, &QDPopupGuestBook::onBtnProfile});
  if (!card) return;
  addMemberPhoto(*card, {12.5f, 33}, ownerMemberNo(), photoSize);
  const Friend owner = friendManager().GetFriendInfoByUserID(owner_);
  const std::string name = isOwn() ? Account::current().nickname : owner ? owner->strNickName : "";
  uiutil::fitText(uiutil::addText(*card, name.empty() ? "이웃" : name, 10, ink::brown, {middle, 23}), width);
  entryCount_ = uiutil::addText(*card, "", 8, ink::brown, {middle, 11});
}

/// Requests a page. If it doesn't come, the current page stays, and the player can try again.
void QDPopupGuestBook::requestPage(int page) {
  requestedPage_ = page;
  ZupSendDataSocial::callGusetBookList(owner_, page);
}

void QDPopupGuestBook::turnTo(int page) {
  playEffect(ZupSoundManager::click);
  requestPage(page);
}

void QDPopupGuestBook::createScroll() {
  const auto& entries = friendManager().m_vGuestBook;
  page_ = requestedPage_;
  if (isOwn()) platform().m_guestBookNew = false;  // the player sees the new entries now
  if (entries.empty() && page_ > lastPage())
    return requestPage(lastPage());  // the last entry on this page was deleted

  entries_->removeAllItems();
  float y = listView.height;
  QDPopupGuestBookDP::RemoveCallback onRemove;
  if (isOwn()) onRemove = {this, &QDPopupGuestBook::deleteGuestBookMessage};
  for (const GUEST_BOOK_FILE& entry : entries) {
    auto* item = new QDPopupGuestBookDP(entry, onRemove);
    item->setPosition({0, y -= QDPopupGuestBookDP::height});
    item->setCommand({this, &QDPopupGuestBook::selectProfile});
    entries_->addItem(item);
  }
  if (entryCount_) entryCount_->setText(MakeStr("글 %d개", friendManager().m_nGuestBookTotal));
  emptyHint_->say(!entries.empty() ? ""
                  : isOwn() ? "아직 남겨진 글이 없어요. 친구 샵에 먼저 인사를 남겨 볼까요?"
                            : "아직 남겨진 글이 없어요. 첫 번째 손님이 되어 주세요!");
  setArrowBtn();
}

void QDPopupGuestBook::setArrowBtn() {
  pageNumber_->setText(MakeStr("%d / %d", page_, std::max(lastPage(), page_)));
  if (leftArrow_) leftArrow_->setVisible(page_ > 1);
  if (rightArrow_) rightArrow_->setVisible(page_ < lastPage());
}

void QDPopupGuestBook::selectProfile(cUICmdTarget* item) {
  const int64_t writer = static_cast<QDPopupGuestBookDP*>(item)->writer();
  if (writer == platform().getMemberNo()) return;
  const Friend person = friendManager().GetFaFriendInfoBySocialID(writer);
  if (!person)
    return guestBookMessages::askToAddWriter(
        [writer] { callIfOpen(&QDPopupGuestBook::addFriendGuestBook, std::to_string(writer)); });
  BackToGamePlay();
  visitFriend(*person);
}

void QDPopupGuestBook::addFriendGuestBook(const std::string& memberNo) {
  ZupSendDataSocial::callAddFriend(std::atoll(memberNo.c_str()));
}

void QDPopupGuestBook::deleteGuestBookMessage(const std::string& entry) {
  ZupSendDataSocial::callGusetBookDelete(entry);
}

void QDPopupGuestBook::onBtnEdit() { QDPopupGuestBookEdit::open(owner_); }

void QDPopupGuestBook::onBtnCancel() {
  playEffect(ZupSoundManager::click);
  BackToGamePlay();
}

void QDPopupGuestBook::onBtnProfile() {
  const int64_t owner = ownerMemberNo();
  onBtnCancel();
  showProfile(owner);
}

void QDPopupGuestBook::BackToGamePlay() {
  UIBase::BackToGamePlay();
  popups::close(this);
}

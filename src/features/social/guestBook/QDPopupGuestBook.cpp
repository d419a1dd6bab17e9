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

constexpr Size listSize{308, 216};

cFriendManager& friendManager() { return *cFriendManager::GetInstance(); }

int lastPage() {
  constexpr int entriesOnPage = 10;
  return (std::max(friendManager().m_nGuestBookTotal, 1) - 1) / entriesOnPage + 1;
}

/// The first argument is the owner's user id, or 0 for the player's own book.
const Screen guestBookScreen({.state = inFront::guestBook, .hud = Screen::asBefore, .open = [](auto& arguments) {
                                QDPopupGuestBook::open(arguments[0] ? arguments[0] : player().userId());
                              }});
// The states of the two questions in guestBookMessages.cpp. While one is open, the HUD stays as it was.
const Screen deletionScreen({.state = inFront::guestBookDeletion, .hud = Screen::asBefore});
const Screen addWriterScreen({.state = inFront::guestBookFriend, .hud = Screen::asBefore});

}  // namespace

void QDPopupGuestBook::open(int ownerId) {
  if (findScreen<QDPopupGuestBook>()) return;
  playEffect(ZupSoundManager::openedOrClosed);
  auto* book = new QDPopupGuestBook(ownerId);
  if (!Screen::showPopup(book, screenState)) return;
  book->requestPage(1);
}

QDPopupGuestBook::QDPopupGuestBook(int ownerId) : ownerId_(ownerId), entries_(new QDScroll(listSize)) {
  constexpr Color white{255, 255, 255};
  load("UI_social/Image_UI_GuestBook/guestBook.xml");
  addText("방명록", 15, white, {size().width / 2, size().height - 17});
  pageNumberLabel_ = addText("", 11, textColors::brown, {272, 25});
  addChild(emptyListHint_ = new Adviser({146, 43}));
  emptyListHint_->setScale(0.9f);
  entries_->initScroll(QDPopupGuestBookDP::height);
  entries_->setPosition({118, 44});
  addChild(entries_);
  setArrowBtn();
}

bool QDPopupGuestBook::isOwnBook() const { return ownerId_ == player().userId(); }

int64_t QDPopupGuestBook::ownerMemberNo() const {
  return isOwnBook() ? platform().getMemberNo() : player().shownOwnerMemberNo;
}

/// The first page has the newest entries. The captions mean the entries, not the pages: the left arrow goes back by
/// one page, but its caption is 다음 (next), because it leads to later entries.
void QDPopupGuestBook::createControl(const SpriteResource& element) {
  if (element.id == "btn_ok") addButton(element.id, {this, &QDPopupGuestBook::onBtnEdit}, "방명록쓰기");
  else if (element.id == "btn_cancle") addButton(element.id, {this, &QDPopupGuestBook::onBtnCancel}, "닫 기");
  else if (element.id == "tap_profile") addOwnerCard(element.id);
  else if (element.id == "arrow_left_on")
    leftArrow_ = addButton(element.id, {this, &QDPopupGuestBook::onBtnArrowLeft}, "다음");
  else if (element.id == "arrow_right_on")
    rightArrow_ = addButton(element.id, {this, &QDPopupGuestBook::onBtnArrowRight}, "이전");
  else if (element.id == "arrow_left_off") addDisabledArrow(element.id, "다음");
  else if (element.id == "arrow_right_off") addDisabledArrow(element.id, "이전");
  else if (element.id != "new_mark") createSprite(element.id);
  else if (platform().m_guestBookNew && isOwnBook()) createSprite(element.id, zAboveScript);
}

/// Adds the grey picture of an arrow. The arrow's button covers it if there are more pages in this direction.
void QDPopupGuestBook::addDisabledArrow(const std::string& id, const char* caption) {
  constexpr Color faint{150, 140, 160};
  if (Sprite* arrow = createSprite(id))
    uiutil::addText(*arrow, caption, 11, faint, {arrow->size().width / 2, arrow->size().height / 2 + 1});
}

void QDPopupGuestBook::addOwnerCard(const std::string& id) {
  constexpr float middleX = 46, width = 80;
  Node* card = addButton(id, {this, &QDPopupGuestBook::onBtnProfile});
  if (!card) return;
  addMemberPhoto(*card, {12.5f, 33}, ownerMemberNo(), UserPhotoSprite::width67);
  const Friend owner = friendManager().GetFriendInfoByUserID(ownerId_);
  const std::string name = isOwnBook() ? Account::current().nickname : owner ? owner->strNickName : "";
  uiutil::fitText(uiutil::addText(*card, name.empty() ? "이웃" : name, 10, textColors::brown, {middleX, 23}), width);
  entryCountLabel_ = uiutil::addText(*card, "", 8, textColors::brown, {middleX, 11});
}

/// Requests a page. If there is no reply, the current page stays, and the player can try again.
void QDPopupGuestBook::requestPage(int page) {
  requestedPage_ = page;
  ZupSendDataSocial::callGusetBookList(ownerId_, page);
}

void QDPopupGuestBook::onEntryWritten() {
  entries_->scrollTo(0);  // the new entry is the first one
  requestPage(1);
}

void QDPopupGuestBook::turnToPage(int page) {
  playEffect(ZupSoundManager::click);
  requestPage(page);
}

void QDPopupGuestBook::createScroll() {
  const auto& entries = friendManager().m_vGuestBook;
  // The same page is loaded again after an entry was deleted. It then stays where it was scrolled.
  const float scrollPosition = requestedPage_ == page_ ? entries_->scrollPosition() : 0;
  page_ = requestedPage_;
  if (isOwnBook()) platform().m_guestBookNew = false;  // the player sees the new entries now
  if (entries.empty() && page_ > lastPage())
    return requestPage(lastPage());  // this page doesn't exist any more, because its only entry was deleted

  entries_->removeAllItems();
  float y = listSize.height;
  QDPopupGuestBookDP::DeleteCallback onDelete;
  if (isOwnBook()) onDelete = {this, &QDPopupGuestBook::deleteGuestBookMessage};
  for (const GUEST_BOOK_FILE& entry : entries) {
    auto* item = new QDPopupGuestBookDP(entry, onDelete);
    item->setPosition({0, y -= QDPopupGuestBookDP::height});
    item->setCommand({this, &QDPopupGuestBook::selectProfile});
    entries_->addItem(item);
  }
  entries_->scrollTo(scrollPosition);
  if (entryCountLabel_) entryCountLabel_->setText(MakeStr("글 %d개", friendManager().m_nGuestBookTotal));
  emptyListHint_->say(!entries.empty() ? ""
                      : isOwnBook() ? "아직 남겨진 글이 없어요. 친구 샵에 먼저 인사를 남겨 볼까요?"
                                    : "아직 남겨진 글이 없어요. 첫 번째 손님이 되어 주세요!");
  setArrowBtn();
}

void QDPopupGuestBook::setArrowBtn() {
  pageNumberLabel_->setText(MakeStr("%d / %d", page_, std::max(lastPage(), page_)));
  if (leftArrow_) leftArrow_->setVisible(page_ > 1);
  if (rightArrow_) rightArrow_->setVisible(page_ < lastPage());
}

void QDPopupGuestBook::selectProfile(cUICmdTarget* entry) {
  const int64_t writerMemberNo = static_cast<QDPopupGuestBookDP*>(entry)->writerMemberNo();
  if (writerMemberNo == platform().getMemberNo()) return;
  const Friend person = friendManager().GetFaFriendInfoBySocialID(writerMemberNo);
  if (!person)
    return guestBookMessages::askToAddWriter(
        [writerMemberNo] { callIfOpen(&QDPopupGuestBook::addFriendGuestBook, std::to_string(writerMemberNo)); });
  BackToGamePlay();
  visitFriend(*person);
}

void QDPopupGuestBook::addFriendGuestBook(const std::string& memberNo) {
  ZupSendDataSocial::callAddFriend(std::atoll(memberNo.c_str()));
}

void QDPopupGuestBook::deleteGuestBookMessage(const std::string& entryId) {
  ZupSendDataSocial::callGusetBookDelete(entryId);
}

void QDPopupGuestBook::onBtnEdit() { QDPopupGuestBookEdit::open(ownerId_); }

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

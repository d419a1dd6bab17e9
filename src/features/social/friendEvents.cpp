#include <algorithm>

#include "engine/Utf8.h"
#include "src/data/cFriendManager.h"
#include "src/features/commerce/collections/ZupSendDataCollections.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/social/finding/UIFriendAdd.h"
#include "src/features/social/finding/ZupSendDataFinding.h"
#include "src/features/social/guestBook/QDPopupGuestBookEdit.h"
#include "src/features/social/recommending/PirkoLink.h"
#include "src/features/social/socialMessages.h"
#include "src/features/staff/newCharacter/PopupCreateNickname.h"
#include "src/platform/FriendEvents.h"
#include "src/platform/ZupSendDataPlatform.h"
#include "src/play/GameScene.h"
#include "src/play/callIfOpen.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/refusal.h"

namespace {

class SocialEventHandler final : public FriendEvents {
  void onAccountDeleted() override { ZupSendDataSocial::callGameUnregisted(); }
  /// The messenger has sent its list of friends again. Requests the list of friends in the game, too.
  void onFriendsReloaded() override { ZupSendDataSocial::requestFriendList(); }
  void onInvitationAccepted(int64_t memberNo) override { PirkoLink::getInstance()->accept(memberNo); }

  void onInvitationSent() override {
    ZupSendDataSocial::callSetInviteFriend();  // requests the reward
    ++cFriendManager::GetInstance()->m_nInviteCnt;
  }
  void onFriendAsked(int friendKind, int collectionNumber) override {
    // Friends who play the game have the kind 2 or 3. The server expects 2 for both.
    if (collectionNumber > 0 && friendKind > 0)
      ZupSendDataSocial::callSetCollectItem(std::min<int>(friendKind, ZupSendDataSocial::askedFriendWithGame),
                                            collectionNumber);
  }
  void onMessageFailed() override {
    if (ZupUtility::getGameScene())
      PopupXmlOneButton::openWithText(socialMessages::messengerNotice, "메시지를 보내지 못했어요.",
                                      "친구가 지금은 받을 수 없어요.");
  }

  void searchNickName(const std::string& name) override {
    constexpr size_t minLetters = 2;
    if (utf8::toUtf16(name).size() < minLetters) return AlertFindFriend(UIFriendAdd::tooShort);
    callIfOpen(&UIFriendAdd::onSearchStarted);
    ZupSendDataSocial::callFindNickName(name);
  }
  void saveGuestBook(const std::string& text) override { callIfOpen(&QDPopupGuestBookEdit::sendEntry, text); }
  void AlertNickName(int warning) override {
    GameScene* gameScene = ZupUtility::getGameScene();
    if (auto* popup = gameScene ? gameScene->childByTag<PopupCreateNickname>(inFront::question) : nullptr)
      popup->alertText(warning);
  }
  /// Shows why a text can't be used: a nickname to search for, or the number of a coupon in the cash shop.
  void AlertFindFriend(int reason) override {
    const int screen = PlayState::current().screenInFront;
    if (screen == inFront::friendSearch) callIfOpen(&UIFriendAdd::ClearMessage, reason);
    if (screen == inFront::cashShop) showRefusal("쿠폰 번호가 비어 있어요.", "번호를 적고 확인을 눌러 주세요.");
  }
};

SocialEventHandler eventHandler;

}  // namespace

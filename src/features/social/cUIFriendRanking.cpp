#include "src/features/social/cUIFriendRanking.h"

#include <algorithm>

#include "src/app/Text.h"
#include "src/data/Account.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSoundManager.h"
#include "src/data/cFriendManager.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/features/social/cUIFriendRankingDP.h"
#include "src/platform/ZMPManagerAndroid.h"
#include "src/ui/Screen.h"
#include "src/ui/UITabControl.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/faces/memberPhoto.h"
#include "src/ui/lists/VerticalScroll.h"
#include "src/ui/uiutil.h"
#include "src/world/people/People.h"

namespace {

constexpr char folder[] = "UI_social/Ranking/";
constexpr Color white{255, 255, 255}, grey{133, 133, 133}, plum{110, 46, 132};

/// This only requests the ranking. ZupCallBackSocial::callBackTotalRanking() opens the screen when the reply comes.
const Screen rankingScreen({.state = inFront::ranking, .coversShop = true, .open = [](const Screen::Arguments&) {
                              ZupSendDataSocial::callTotalRanking();
                            }});

/// Creates the player's own entry. `onMessenger` is true for the tab with the friends from the messenger. There, the
/// entry has the player's name on the messenger instead of the name in the game.
tFriendInfo createOwnEntry(bool onMessenger) {
  const std::string& messengerName = platform().m_pirkoName;
  tFriendInfo own;
  own.memberNo = Account::current().memberNo;
  own.strNickName = onMessenger && !messengerName.empty() ? messengerName : Account::current().nickname;
  own.nLevel = player().getM_level();
  own.nExp = player().getM_Exp();
  own.nGender = player().gender;
  return own;
}

/// Returns the player and the friends who belong to the tab, the best first.
std::vector<tFriendInfo> createRanking(bool onMessenger) {
  std::vector<tFriendInfo> ranking{createOwnEntry(onMessenger)};
  for (const Friend& person : cFriendManager::GetInstance()->m_vFaFriendList) {
    const bool belongsToTab = onMessenger ? person->nRelation == tFriendInfo::playsGame
                                          : !cFriendManager::isMemberNoForNPC(person->memberNo);
    if (!belongsToTab) continue;
    ranking.push_back(*person);
    if (onMessenger && !person->strName.empty()) ranking.back().strNickName = person->strName;
  }
  ZupUtility::friendRankingSorting(ranking);
  return ranking;
}

}  // namespace

cUIFriendRanking::cUIFriendRanking() : tabs_(new UITabControl) {
  playEffect(ZupSoundManager::openedOrClosed);
  load("UI_social/ranking.xml");
  tabs_->initTab(messengerFriends);
  addHeading("친 구 랭 킹");
  setMyInfo();
  fewFriendsHint_ =
      addText("친구가 늘면 순위 다툼도 재미있어져요!\n함께 달릴 친구를 초대해 보세요.", 11, plum, {363, 128});
  list_ = new cUITextScroll({cUIFriendRankingDP::width, 197});
  list_->initScroll(cUIFriendRankingDP::rowHeight);
  list_->setPosition({250, 5});
  addChild(list_, 5);
  clickFriendRanking();
}

void cUIFriendRanking::createControl(const SpriteResource& element) {
  const std::string& id = element.id;
  if (id == "btn_x") addButton(id, {this, &cUIFriendRanking::BackToGamePlay});
  else if (id == "btn_invite")
    inviteButton_ = addButton(id, {this, &cUIFriendRanking::onBtnInvite}, "친구 초대하기", 12);
  else if (id == "tab_0" || id == "tab_1") addTab(id);
  else if (id == "sp_male" || id == "sp_female") {  // only the sign for the player's sex is shown
    if ((id == "sp_male") == (player().gender != people::woman)) createSprite(id);
  } else if (id != "pic_profile") createSprite(id);
  else
    addMemberPhoto(*this, element.position, Account::current().memberNo, UserPhotoSprite::width32, "", zAboveScript);
}

void cUIFriendRanking::addTab(const std::string& id) {
  const char* caption = id == "tab_0" ? "피르코톡 친구" : "게임 친구";
  addText(caption, 10, grey, getPositionControl(id) + Point{52, 15}, {0.5f, 0.5f}, 0);
  if (cUIButtonTab* tab = createSpriteTabButton(id, caption, 11, white))
    tabs_->addTab(tab, {this, &cUIFriendRanking::clickFriendRanking});
}

/// Adds the texts about the player. clickFriendRanking() fills in the rank and the name.
void cUIFriendRanking::setMyInfo() {
  ownRankLabel_ = addText("", 15, white, {270, 228});
  addText(MakeStr("Lv.%d", player().getM_level()), 10, white, {333, 219}, {0, 0.5f});
  ownNameLabel_ = addText("", 12, white, {351, 235}, {0, 0.5f});
}

void cUIFriendRanking::clickFriendRanking() {
  const auto ranking = createRanking(tabs_->currentIndex() == messengerFriends);
  const auto ownEntry = std::ranges::find(ranking, Account::current().memberNo.load(), &tFriendInfo::memberNo);
  ownRankLabel_->setText(MakeStr("%d위", static_cast<int>(ownEntry - ranking.begin()) + 1));
  ownNameLabel_->setText(ownEntry->strNickName);
  uiutil::fitText(ownNameLabel_, 112);

  removeChild(podium_);
  podium_ = new Node;
  addChild(podium_, zAboveScript);
  list_->resizeScroll();
  constexpr size_t podiumPlaces = 3;
  for (size_t i = 0; i < ranking.size(); ++i) {
    if (i < podiumPlaces) {
      addToPodium(ranking[i], i);
      continue;
    }
    auto* row = new cUIFriendRankingDP(ranking[i], static_cast<int>(i) + 1);
    row->setPosition(
        {0, list_->size().height - cUIFriendRankingDP::rowHeight * static_cast<float>(list_->itemCount() + 1)});
    list_->addItem(row);
  }
  const bool isListEmpty = ranking.size() <= podiumPlaces;
  fewFriendsHint_->setVisible(isListEmpty);
  if (inviteButton_) inviteButton_->setVisible(isListEmpty);
}

void cUIFriendRanking::addToPodium(const tFriendInfo& person, size_t podiumIndex) {
  struct Step {
    Point top;  // where the person stands
    int photoSizeType;
    float maxNameWidth;
  };
  constexpr Step steps[] = {{{126, 115}, UserPhotoSprite::width65, 74},
                            {{52, 99}, UserPhotoSprite::width50, 67},
                            {{200, 89}, UserPhotoSprite::width50, 67}};
  const auto& [top, photoSizeType, maxNameWidth] = steps[podiumIndex];
  Sprite* frame = uiutil::addPicture(*podium_, MakeStr("sp_rank%d", static_cast<int>(podiumIndex) + 1), folder, top);
  if (frame) frame->setAnchor({0.5f, 0});
  if (Node* photo = addMemberPhoto(*podium_, top + Point{0, 6}, person.memberNo, photoSizeType, person.strPicPath))
    photo->setAnchor({0.5f, 0});
  if (person.memberNo == Account::current().memberNo)
    uiutil::addPicture(*podium_, "me", folder, top + Point{maxNameWidth / 2 - 5, 12});
  if (podiumIndex == 0) uiutil::addPicture(*podium_, "crown", folder, top + Point{0, 85});
  uiutil::fitText(uiutil::addText(*podium_, person.strNickName, 10, textColors::brown, top - Point{0, 17}),
                  maxNameWidth);
  uiutil::addText(*podium_, MakeStr("Lv.%d", person.nLevel), 9, textColors::brown, top - Point{0, 29});
}

void cUIFriendRanking::onBtnInvite() { Screen::openWithReturn(inFront::friendSearch); }

void cUIFriendRanking::BackToGamePlay() {
  playEffect(ZupSoundManager::click);
  returnToShop();
}

#include <array>

#include "src/app/Text.h"
#include "src/data/ZupGameData.h"
#include "src/data/ZupSendDataUser.h"
#include "src/data/cFriendManager.h"
#include "src/features/social/ZupSendDataSocial.h"
#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupOneButton.h"

// The message PopupManager::visitBonus, which gives the player a bonus for a visit to a friend's shop. PopupManager
// can still show it, but at present visits bring hearts instead (UIFriendShop::dropVisitReward).

namespace {

struct Bonus {
  int actionPoints, experience;
};

/// Returns the level of friendship with the owner of the shop, from 1 to 4, or 0 if the owner is unknown.
int friendshipLevel() {
  const Friend visited = cFriendManager::GetInstance()->GetFriendInfoByMemberNo(player().shownOwnerMemberNo);
  return visited ? ZupGameData::getViralFriendLevel(visited->nViral) : 0;
}

void giveBonus(const Bonus& bonus) {
  ZupSendData::callSaveVisitBonus(/*actionPoints=*/0, bonus.experience);  // saveAP() saves the action points
  player().actionPoints += bonus.actionPoints;
  if (player().actionPoints > player().getM_APlimit()) {
    player().actionPoints = player().getM_APlimit();
    player().actionPointsGrewAt = 0;  // at the limit they don't grow any more
  }
  ZupSendData::saveAP();
  player().addAP();  // adds the points that have grown with time, and saves them, too
}

void showAmount(PopupOneButton& popup, const char* icon, const char* caption, int amount, float x) {
  constexpr char folder[] = "Image_UI/phone/";
  popup.addPicture(icon, folder, {x, 121});
  popup.addLabel(caption, 12, textColors::brown, {x, 93});
  float digitX = x + 18;
  for (const char digit : IntToStr(amount)) {
    popup.addPicture(std::string(icon) + "_" + digit, folder, {digitX, 114});
    digitX += 12;
  }
}

void showAndGiveBonus(PopupOneButton& popup) {
  // The index is the level of friendship.
  constexpr std::array<Bonus, 5> bonuses{{{0, 0}, {0, 10}, {5, 20}, {10, 50}, {20, 100}}};
  constexpr float middleX = 180;
  const int level = friendshipLevel();
  const Bonus& bonus = bonuses[level];
  const bool onlyExperience = level == 1;
  popup.addPicture("box_3", "Image_UI_popup/phone/pop_l/", {middleX, 110});
  if (!onlyExperience) showAmount(popup, "ap", "액션포인트", bonus.actionPoints, middleX - 60);
  showAmount(popup, "xp", "경험치", bonus.experience, onlyExperience ? middleX : middleX + 60);
  giveBonus(bonus);
}

const NumberedMessages messages({{.kind = PopupManager::visitBonus,
                                  .message = "짝짝짝! 축하드려요!\n친구샵 방문 보너스를 받으셨네요!",
                                  .title = "친구샵 방문 보너스",
                                  .textPosition = {180, 190},
                                  .addContent = showAndGiveBonus,
                                  .window = {.image = "popup_main",
                                             .folder = "Image_UI_popup/phone/pop_l/",
                                             .titlePosition = {12, 250},
                                             .fontSize = 13,
                                             .buttonPicture = "Image_UI/phone/btn_pink",
                                             .captionFontSize = 13,
                                             .captionColor = {},
                                             .buttonPosition = {180, 27}}}});

}  // namespace

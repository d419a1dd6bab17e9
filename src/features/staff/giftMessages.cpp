#include "src/features/staff/giftMessages.h"

#include <array>

#include "engine/Actions.h"
#include "engine/Frames.h"
#include "src/app/ZupUtility.h"
#include "src/app/groupDigits.h"
#include "src/data/ZupGameData.h"
#include "src/data/quests/QuestBook.h"
#include "src/data/tables/Materials.h"
#include "src/data/tables/Staff.h"
#include "src/features/staff/ZupSendDataClerk.h"
#include "src/ui/cZupSprite.h"
#include "src/ui/materialPicturePath.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/PopupXmlTwoButton.h"

namespace {

using Popup = PopupXmlOneButton;
using namespace giftMessages;

/// Plays the animation of a box that opens. The OK button appears after that.
void openBox(Popup& popup) {
  popup.setOkVisible(false);
  const Ptr<Sprite> light = popup.addPicture("OpenBox", "UI_Resources/", {140, 147});
  const auto boxFrames = frames::split(ZupUtility::initTexture("ani_box", "UI_Resources/"), 4, 4);
  auto* box = new cZupSprite(boxFrames.front());
  box->setPosition({140, 125});
  popup.addChild(box, Popup::zAboveScript);
  box->run(actions::sequence(
      {actions::animate(boxFrames, 0.2f), actions::call([light, message = Weak<Popup>(&popup)](Node& self) {
         light->setVisible(false);
         self.setVisible(false);
         if (message) message->setOkVisible(true);
       })}));
}

void showContents(Popup& popup, Gift gift, int amountOrMaterialId) {
  struct Contents {
    const char* icon;
    const char* folder;
    const char* text;
  };
  // In the order of the enum Gift
  constexpr std::array<Contents, 3> countableGifts{{{"gold_m-hd", "UI_Resources/Image_UI/", "골드 "},
                                                    {"xp_m-hd", "UI_Resources/", "경험치 "},
                                                    {"material_L", "UI_Resources/", "미용재료 "}}};
  const auto show = [&](const std::string& icon, const std::string& folder, const std::string& text) {
    popup.addPicture(icon, folder, {140, 140});
    popup.addText(text, 10, textColors::caption, {140, 80});
  };
  if (gift == licenceMaterial) {
    const LicenseMtrlData* row = LicenseMtrlManager::getInstance()->getItemByID(amountOrMaterialId);
    show(materialPicturePath(amountOrMaterialId), "", row ? row->mtrlName : "");
  } else {
    const Contents& contents = countableGifts[gift - gold];
    show(contents.icon, contents.folder, contents.text + groupDigits(amountOrMaterialId));
  }
  openBox(popup);
}

/// A licence material isn't added, only shown.
void addToPlayer(Gift gift, int amount) {
  if (gift == gold) player().addGold(amount);
  else if (gift == experience) player().addEXP(amount);
  else if (gift == beautyProducts) player().addM_BMP(amount);
}

}  // namespace

void giftMessages::showGift(Gift gift, int amountOrMaterialId) {
  QuestBook::getInstance()->Change_Quest_Value(QuestKind::giftOpened, gift, 1);
  Popup::open({.script = "UI_Resources/popup_L_gift_btn1.xml",
               .title = {{.position = {-100, 60}, .color = textColors::caption, .origin = TextPlace::windowMiddle},
                         "선물을 획득하셨어요!"},
               .addContent = [=](Popup& popup) { showContents(popup, gift, amountOrMaterialId); },
               .onOk = [=] { addToPlayer(gift, amountOrMaterialId); }});
}

void giftMessages::askToGive(const NpcGiftData& gift, const std::string& reaction) {
  PopupXmlTwoButton::open(
      {.script = "UI_Resources/popup_gift.xml",
       .addContent =
           [gift, reaction](PopupXmlTwoButton& popup) {
             popup.addText(gift.name, 10, {101, 44, 13}, {210, 215});
             popup.addPicture("UI_Resources/NpcGift/" + gift.picture, "", {120, 60})->setAnchor({0, 0});
             popup.addText(reaction, 13, textColors::brown, {138, 130});
           },
       .ok = {"선물하기",
              [giftId = gift.CollectionID] { ZupSendDataClerk::callMyClerkGift(player().giftClerkId, giftId); }},
       .cancel = {"취소"}});
}

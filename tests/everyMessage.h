#pragma once

#include <functional>
#include <string>
#include <vector>

#include "src/data/Price.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/data/quests/QuestSlots.h"
#include "src/data/tables/Furnitures.h"
#include "src/data/tables/Materials.h"
#include "src/data/tables/Offers.h"
#include "src/data/tables/Staff.h"
#include "src/features/commerce/cashShop/CPannelAddAngel.h"
#include "src/features/commerce/cashShop/PopupChargeCash.h"
#include "src/features/commerce/cashShop/cashShops.h"
#include "src/features/commerce/cashShop/paymentWait.h"
#include "src/features/commerce/clothesOrders/CPannelOrderMessage.h"
#include "src/features/commerce/mysteryBoxes/BoxPrize.h"
#include "src/features/commerce/mysteryBoxes/boxShops.h"
#include "src/features/commerce/mysteryBoxes/mysteryMessages.h"
#include "src/features/commerce/offers/PopupDoubleButton.h"
#include "src/features/decorating/decoratingMessages.h"
#include "src/features/licence/beautyProducts/PopupBeautyProductsNotice.h"
#include "src/features/licence/licenceMessages.h"
#include "src/features/options/optionMessages.h"
#include "src/features/progress/offerDailyBonus.h"
#include "src/features/quests/questMessages.h"
#include "src/features/social/guestBook/guestBookMessages.h"
#include "src/features/social/profile/PopupProfile.h"
#include "src/features/social/socialMessages.h"
#include "src/features/staff/giftMessages.h"
#include "src/features/staff/hiring/hiringMessages.h"
#include "src/features/staff/partTime/PopupTrainingReceipt.h"
#include "src/features/staff/partTime/jobMessages.h"
#include "src/play/playMessages.h"
#include "src/ui/messages/NumberedMessage.h"
#include "src/ui/messages/PopupManager.h"
#include "src/ui/messages/PopupTwoButton.h"
#include "src/ui/messages/PopupXmlOneButton.h"
#include "src/ui/messages/PopupXmlTwoButton.h"
#include "src/ui/messages/shortages.h"

/// A message or question of the game with sample texts, for tests and for the gallery. everyMessage() returns all
/// messages that are opened by a number, and an example of each one that needs other data.
struct SampleMessage {
  std::string name;  // the kind of window and a number, such as "two-05"
  std::function<void()> open;
  bool endsTheGame = false;
};

inline std::vector<SampleMessage> everyMessage() {
  std::vector<SampleMessage> samples;
  const auto add = [&](const char* windowKind, int kind, const std::function<void()>& open,
                       bool endsTheGame = false) {
    samples.push_back({windowKind + std::string(kind < 10 ? "0" : "") + std::to_string(kind), open, endsTheGame});
  };

  for (const NumberedMessage& row : NumberedMessages::all()) {
    const char* textFromCaller = *row.message || row.addContent ? "" : "초대를 수락하여\n5단추를 획득 했어요!";
    const auto push = [=, kind = row.kind] {
      PopupManager::sharedManager()->pushPopupOneButton(kind, textFromCaller);
    };
    add("one-", row.kind, push, row.endsTheGame);
  }

  for (const Confirmation& row : Confirmations::all())
    add("two-", row.kind, [kind = row.kind] { PopupTwoButton::open(kind); });
  FurnitureData piece;
  piece.ObjectNum = 1001;
  piece.frame = 1;
  using namespace decoratingMessages;
  const auto addDeal = [&](int kind, auto ask, Money money) {
    add("two-", kind, [=] { ask(piece, Price{money, 1200}, [] {}); });
  };
  addDeal(5, askToBuy, Money::cash);
  addDeal(6, askToBuy, Money::gold);
  addDeal(19, askToBuy, Money::hearts);
  addDeal(7, askToBuyForWholeShop, Money::cash);
  addDeal(8, askToBuyForWholeShop, Money::gold);
  addDeal(9, askToBuyForWholeShop, Money::hearts);
  addDeal(15, askToSell, Money::gold);
  addDeal(16, askToSell, Money::hearts);
  for (const auto& [kind, money] :
       {std::pair(10, Money::nothing), {11, Money::cash}, {12, Money::gold}, {13, Money::hearts}})
    add("two-", kind, [price = Price{money, 30}] { askToExtendShop(price); });

  add("two-", 25, [] { askToBuyWings(wingOffers[3]); });

  for (const XmlMessage& row : XmlMessages::all())
    add(
        "xml-one-", row.kind,
        [&row] {
          const bool needsText = row.title.text.empty() && row.kind != optionMessages::account;
          if (needsText) PopupXmlOneButton::openWithText(row.kind, "친구를 추가했습니다.", "함께 샵을 키워 보세요!");
          else PopupXmlOneButton::open(row.kind);
        },
        row.kind == socialMessages::tooEarlyToRejoin || row.kind == playMessages::comeBackLater);
  add("xml-one-", 1, [] { giftMessages::showGift(giftMessages::beautyProducts, 3); });
  add("xml-one-", 2, [] { questMessages::showGuideTalk(questSlots::main); });
  add("xml-one-", 3, [] { questMessages::showTutorialPage(questSlots::main); });
  add("xml-one-", 4, [] { questMessages::showReward(questSlots::main); });
  add("xml-one-", 31, [] { socialMessages::giveInvitationReward(socialMessages::licenceMaterial, 3, 4); });
  add("xml-one-", 32, [] { socialMessages::showPresentCash(2); });
  add("xml-one-", 36, [] { shortages::showTooFewHearts(2); });
  add("xml-one-", 37, [] { licenceMessages::showSavedDeliveries(2001, {{2, 3}}); });
  static const BeautyMtrlData materials{.Name = "Mivea", .Time = 300, .GetMtrl = 45};
  add("xml-one-", 87, [] { PopupBeautyProductsNotice::open(materials); });
  add("xml-one-", 39, [] { mysteryMessages::showPrize(boxShops::costumes, {BoxPrize::material, 3}); });
  add("xml-one-", 43, [] { shortages::showTooLittleDecoration(2); });
  add("xml-one-", 47, [] { paymentWait::show("결제가 진행 중입니다.", "잠시만 기다려 주세요."); });
  add("xml-one-", 48, [] { playMessages::showNewService(7); });

  static TrainingData done;
  done.TrainningName = "바닥 청소";
  done.TrainningImage = "job_14.png";
  TrainingRequest request(14, 7);
  request.row = &done;
  request.nickname = "민지헤어";
  request.reward = 139;
  for (const auto kind : {PopupTrainingReceipt::forWorker, PopupTrainingReceipt::forOwner})
    add("xml-job-", kind, [=] { PopupTrainingReceipt::announceFinishedJob(kind, request); });

  for (const auto reason : {CPannelOrderMessage::alreadyRunning, CPannelOrderMessage::clothesAlreadyOrdered})
    add("xml-order-", reason, [=] { CPannelOrderMessage::open(reason); });

  for (const XmlQuestion& row : XmlQuestions::all())
    add("xml-two-", row.kind, [kind = row.kind] { PopupXmlTwoButton::open(kind); });
  NpcGiftData gift;
  gift.name = "손거울";
  gift.picture = "gift_02.png";
  CashData cashPack;
  cashPack.Won = 99000;
  cashPack.cashAmount = 1300;
  GoldData goldPack;
  goldPack.goldAmount = 350000;
  goldPack.cashPrice = 280;
  TrainingData job;
  job.Price = 1500;
  job.Pricetype = Money::gold;
  NpcData npc;
  npc.cost_gold = 1500;
  npc.cost_type = Money::gold;
  AlbaReqExtendData extension;
  extension.name = "알바 요청 +5";
  extension.cost = 40;
  constexpr char about[] = "솜씨 좋은 점원이에요.";
  for (const Money money : {Money::cash, Money::gold})
    add("xml-charge-", static_cast<int>(money), [=] { PopupChargeCash::open(money, 1234); });
  add("xml-two-", 1, [=] { giftMessages::askToGive(gift, about); });
  add("xml-two-", 3, [=] { cashShops::askToBuy(goldPack); });
  add("xml-two-", 4, [=] { cashShops::askToBuy(cashPack); });
  add("xml-two-", 5, [=] { cashShops::askToGiveCash(cashPack); });
  add("xml-two-", 7, [=] { cashShops::askToBuySale(cashPack, [] {}); });
  add("xml-two-", 8, [=] { jobMessages::askToRegister(job); });
  add("xml-two-", 9, [=] { hiringMessages::askToBuy(npc, 0); });
  add("xml-two-", 10, [=] { hiringMessages::askToHire(1, 2, about, 0); });
  add("xml-two-", 11, [=] { hiringMessages::askToFire(1, about, 0); });
  add("xml-two-", 12, [] { offerDailyBonus(5); });
  for (const auto card : {PopupProfile::own, PopupProfile::edited, PopupProfile::stranger, PopupProfile::ofFriend})
    add("xml-two-", card, [=] { PopupProfile::open(card); });
  add("xml-two-", 20, [] { socialMessages::askToSaveProducts(7); });
  add("xml-two-", 23, [] { socialMessages::askToInvite({}); });
  add("xml-two-", 24, [] { socialMessages::askToRequest({}, 2, 20); });
  add("xml-two-", 25, [] { guestBookMessages::askToAddWriter([] {}); });
  add("xml-two-", 26, [] { guestBookMessages::askToDeleteEntry([] {}); });
  add("xml-two-", 27, [=] { cashShops::askToExtendJobRequests(extension); });
  add("xml-two-", 104, [] { PopupDoubleButton::open(nullptr); });
  add("xml-two-", 28, [] { licenceMessages::askToFinishWork(7, {Money::cash, 3}); });
  return samples;
}

#include "src/data/ZupGameData.h"
#include "src/data/cFriendManager.h"
#include "src/data/inventories/LicenseInven.h"
#include "src/data/inventories/LicenseSetInven.h"
#include "src/data/inventories/TrainingInven.h"
#include "src/features/staff/partTime/PopupNewAlba.h"
#include "src/features/staff/partTime/PopupTrainingLevelUp.h"
#include "src/features/staff/partTime/PopupTrainingReceipt.h"
#include "src/features/staff/partTime/PopupTrainingStart.h"
#include "src/features/staff/partTime/UITraining.h"
#include "src/features/staff/partTime/jobMessages.h"
#include "src/play/callIfOpen.h"
#include "src/ui/Screen.h"
#include "tools/screens/Gallery.h"

namespace {

constexpr int64_t friendMemberNo = 2003;
constexpr char longName[] = "세상에서제일예쁜헤어샵원장님";

TrainingInven& jobs() { return *TrainingInven::getInstance(); }

/// Gives the player the first licence of each of the first `sets` sets.
void giveLicences(int sets) {
  LicenseInven::getInstance()->clear();
  for (int set = 0; set < sets; ++set) LicenseInven::getInstance()->add(5 * set + 1);
  LicenseSetInven::getInstance()->init();
}

TrainingRequest request(int job, int64_t member, const std::string& name, int state, const std::string& end = "") {
  TrainingRequest request(job, static_cast<int>(member));
  request.id = std::to_string(job);
  request.memberNo = member;
  request.nickname = name;
  request.state = state;
  request.endTime = end;
  request.rewardType = job % 2;
  request.reward = request.row->Value3;
  return request;
}

void openJobs(Gallery& gallery, UITraining::Where where) {
  Screen::open(inFront::partTimeJobs, {where, static_cast<int>(friendMemberNo)});
  gallery.savePicture("coming", 0.6);
  callIfOpen(&UITraining::setDPList);
}

const GallerySection ownJobs("jobs-own", [](Gallery& gallery) {
  using enum TrainingRequest::State;
  player().serverTime = "261224120000";
  player().MakeTotalSec();
  gallery.prepareShop(12);
  for (const int sets : {0, 1, 12}) {
    giveLicences(sets);
    const std::string name = std::to_string(sets) + "-sets";
    if (sets > 0) jobs().set(1, 3);
    if (sets > 1) {
      player().setGold(1'234'567'890);
      jobs().set(14, 5);
      jobs().set(2, 1);
      jobs().set(15, 2);
      jobs().setReceiveRequest(request(14, friendMemberNo, "살롱드소라", waiting));
      jobs().setReceiveRequest(request(2, 101, "캐서린", accepted, "261224153020"));
      jobs().setReceiveRequest(request(15, 2002, "바버준", accepted, "261224115959"));
      for (int i = 0; i < 11; ++i)
        jobs().setSendRequest(request(i + 1, i % 3 ? 2001 + i : 101, i % 4 ? "민지헤어" : longName, 1 + i % 2,
                                      i % 4 == 1 ? "261224183000" : "261224110000"));
    }
    openJobs(gallery, UITraining::ownShop);
    gallery.savePicture(name);
    if (sets > 1) {
      gallery.stage.drag({400, 60}, {60, 60});
      gallery.savePicture(name + "-further", 2);
      gallery.stage.tap({192, 303});
      gallery.savePicture(name + "-sorting");
      gallery.stage.tap({192, 260});
      gallery.savePicture(name + "-own-first");
    }
    gallery.stage.tap({145, 269});
    gallery.savePicture(name + "-sent");
    gallery.closeScreens();
  }
});

const GallerySection friends("jobs-friend", [](Gallery& gallery) {
  gallery.prepareShop(20);
  giveLicences(1);
  player().shownOwnerMemberNo = friendMemberNo;
  const Friend owner = cFriendManager::GetInstance()->AddFriend("살롱드소라", friendMemberNo);
  owner->nUserID = static_cast<int>(friendMemberNo);
  PlayState::current().isVisitingFriend = true;
  openJobs(gallery, UITraining::friendsShop);
  gallery.savePicture("nothing");
  for (const int job : {1, 14, 2, 15, 3, 16}) jobs().setFriend(job, 1 + job % 5);
  jobs().setFriendTraining(14, 2001, "");
  callIfOpen(&UITraining::setDPList);
  gallery.savePicture("jobs");
  jobs().setSendRequest(request(1, friendMemberNo, "살롱드소라", TrainingRequest::waiting));
  jobs().m_bCanRequest = false;
  callIfOpen(&UITraining::setDPList);
  gallery.savePicture("asked");
});

const GallerySection jobPopups("jobs-popups", [](Gallery& gallery) {
  gallery.prepareShop(12);
  player().shownOwnerMemberNo = friendMemberNo;
  cFriendManager::GetInstance()->AddFriend(longName, friendMemberNo);
  const auto show = [&](const std::string& name) {
    gallery.savePicture(name);
    gallery.closePopup();
  };
  jobs().set(3, 4);
  PopupTrainingLevelUp::announceBetterPay(3);
  show("better");
  PopupTrainingLevelUp::askToDoJob(*jobs().get(3));
  show("ask");
  PopupTrainingStart::open(*jobs().get(3)->row);
  show("start");
  PopupTrainingReceipt::announceFinishedJob(PopupTrainingReceipt::forWorker,
                                            request(10, friendMemberNo, longName, TrainingRequest::accepted));
  show("worker");
  PopupTrainingReceipt::announceFinishedJob(PopupTrainingReceipt::forOwner,
                                            request(25, 101, "캐서린", TrainingRequest::accepted));
  show("owner");
  PopupNewAlba::announceJobs(12);
  show("new");
  jobMessages::askToRegister(*jobs().get(3)->row);
  show("register");
});

}  // namespace

#include <algorithm>
#include <chrono>
#include <filesystem>
#include <sstream>
#include <string>
#include <thread>

#include "engine/Director.h"
#include "src/ui/PlayStage.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/GuestAction.h"
#include "src/world/people/Services.h"
#include "tests/SampleShop.h"

namespace {

using namespace people;

struct Demo {
  const char* name;
  int step;
  int furniture;  // of the catalogue
};
constexpr Demo demos[] = {{"shampoo", shampoo, 10006}, {"cut", cut, 9006},
                          {"dye", dye, 9006},          {"dry", dry, 9006},
                          {"perm", perm, 11001},       {"makeup", makeup, 13001},
                          {"nail", nail, 14001},       {"massage", massage, 17001},
                          {"tanning", tanning, 18001}, {"footcare", footcare, 18101},
                          {"spa", spa, 18201},         {"henna", henna, 18301}};

/// Walking, waiting, and what somebody makes of the player's advice.
constexpr const char* others = "0,1,2,3,4,545,550,585,540,680,55,555,560,565,570,305,320,310,300,270,180";

constexpr IntPoint middle{10, 36};

/// Moments side by side, in pixels.
struct Strip {
  int columns, rows, width, height;
  int raised;   // above the tile that is looked at
  int between;  // frames from one to the next
};

/// A shop with one piece of furniture, whose people do only what they are told.
class Studio {
 public:
  explicit Studio(Stage& stage) : stage_(stage), shop_(stage) {}

  void furnish(const std::vector<SampleShop::Piece>& pieces) {
    for (const auto& person : shop_.everybody.getM_charInstance()) person->leaveMap();
    shop_.everybody.deleteAllPlayer();
    shop_.furnish(18, pieces);
  }

  GCharacter& enter(int type, int sex, int job) {
    const int clothes = (sex == man ? 130 : 100) + 3 * type;
    GCharacter& person = *shop_.everybody.addChar(type, sex, clothes, job);
    person.setCharClothType(clothes);
    PlayStage::objectLayer()->addChild(person.m_zupCharacter);
    return person;
  }

  /// People go on by themselves, or only their dolls do.
  void film(const Strip& strip, IntPoint tile, const std::string& file, bool live = false) {
    shop_.guests.reorderObjectInShop();
    CIsometricMap::sharedMap()->lookAt(tile, 2.4f);
    readPictures();
    Pixels all(strip.columns * strip.width, strip.rows * strip.height);
    for (int moment = 0; moment < strip.columns * strip.rows; ++moment) {
      stage_.frame();
      const Pixels now = director::picture();
      const int left = (now.width - strip.width) / 2, top = (now.height - strip.height) / 2 - strip.raised;
      for (int y = 0; y < strip.height; ++y)
        std::copy_n(now.at(left, top + y), strip.width * 4,
                    all.at(moment % strip.columns * strip.width, moment / strip.columns * strip.height + y));
      for (int i = 0; i < strip.between; ++i) live ? shop_.step() : goOn();
    }
    all.savePng(file);
  }

 private:
  void readPictures() {
    for (int i = 0; i < 12; ++i) {
      shop_.play->setNetworkLock(false);  // there is no server to wait for
      goOn();
      stage_.run(0.05);
      std::this_thread::sleep_for(std::chrono::milliseconds(15));
    }
  }
  void goOn() {
    for (const auto& person : shop_.everybody.getM_charInstance()) person->m_zupCharacter->goOneFrame();
  }

  Stage& stage_;
  SampleShop shop_;
};

void showService(Studio& studio, const Demo& demo, int sex, const std::string& file) {
  const Service& service = *services::of(demo.step);
  CFurnitureMng& pieces = *CFurnitureMng::sharedMng();
  studio.furnish({{middle.x, middle.y, demo.furniture, service.furniture}});
  GCharacter& guest = studio.enter(customer, woman, noJob);
  GCharacter& helper = studio.enter(clerk, sex, service.job);
  guest.m_curTargetKind = service.furniture;
  guest.standOn(*pieces.getLocationForAI(service.furniture, guest.m_chaIndex));
  guest.takeSeated(service.pose);
  helper.m_occupied_char_id = guest.m_chaIndex;
  helper.standOn(*pieces.GetPosOccupiedFurniture(guest.m_chaIndex, service.furniture));
  const bool isOneBehind = std::min(guest.m_currTile.y, helper.m_currTile.y) < middle.y;
  for (int variant = 0; variant < service.clerkPose.variants; ++variant) {
    helper.takeAtWork(service.clerkPose, service.furniture, variant);
    studio.film({6, 2, 380, 380, 80, 4}, {middle.x, middle.y - isOneBehind},
                file + (variant ? "-" + std::to_string(variant + 1) : "") + ".png");
  }
}

/// Somebody who sits down, and gets up again.
void showSitting(Studio& studio, const Demo& demo, const std::string& file) {
  constexpr Strip strip{10, 2, 200, 320, 80, 1};
  const Service& service = *services::of(demo.step);
  studio.furnish({{middle.x, middle.y, demo.furniture, service.furniture}});
  GCharacter& guest = studio.enter(customer, woman, noJob);
  guest.m_curTargetKind = service.furniture;
  const IntPoint seat = *CFurnitureMng::sharedMng()->getLocationForAI(service.furniture, guest.m_chaIndex);
  guest.standOn(seat);
  guest.takeSeated(service.pose);  // so that its pictures are read
  guest.walkTo(grid::neighbour(seat, grid::downRight), GuestAction::listenToAdvice);
  studio.film(strip, middle, file + "-up.png", true);
  guest.walkTo(seat, GuestAction::takePlace);
  guest.m_waitService = demo.step;
  studio.film(strip, middle, file + "-down.png", true);
}

void showMovement(Studio& studio, int number, const std::string& file) {
  constexpr int firstThatIsNoWalk = 20;
  studio.furnish({});
  GCharacter& person = studio.enter(customer, number % 2 ? man : woman, noJob);
  person.m_zupCharacter->setAnimation(number);
  person.standOn(middle);
  studio.film({9, 2, 200, 320, 80, number < firstThatIsNoWalk ? 1 : 6}, middle, file + ".png");
}

}  // namespace

/// Film strips of how people move: of all services and much else, or only of some services or animations.
/// strips DIR [cut,sitting | 545,320]
int main(int argc, char** argv) {
  const std::string folder = argc > 1 ? argv[1] : "strips", only = argc > 2 ? argv[2] : "";
  std::filesystem::create_directories(folder);
  Stage stage;
  unpackResources(stage);
  Studio studio(stage);
  int sex = woman;
  for (const Demo& demo : demos) {
    sex = sex == woman ? man : woman;
    if (only.empty() || only.find(demo.name) != std::string::npos)
      showService(studio, demo, sex, folder + "/" + demo.name);
  }
  if (only.empty() || only.find("sitting") != std::string::npos)
    for (const Demo& demo : demos) showSitting(studio, demo, folder + "/sitting-" + demo.name);
  std::istringstream numbers(only.empty() ? others : only);
  for (std::string number; std::getline(numbers, number, ',');)
    if (std::isdigit(number[0])) showMovement(studio, std::stoi(number), folder + "/" + number);
}

#include <algorithm>
#include <filesystem>
#include <string>

#include "engine/Ahead.h"
#include "engine/Director.h"
#include "src/app/ZupUtility.h"
#include "src/data/tables/Furnitures.h"
#include "src/ui/PlayStage.h"
#include "src/world/furniture/CFurnitureMng.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/people/GCharacterManager.h"
#include "src/world/people/GuestAction.h"
#include "src/world/people/Services.h"
#include "tests/SampleShop.h"
#include "tools/known.h"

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
  int raised;   // its middle, above people's feet
  int between;  // frames from one to the next
};

/// Who is served and by whom, with which hair. Hands have to reach what they work on, and to be seen, with all of
/// them.
struct Cast {
  int guest, guestsHair, helper, helpersHair;
};
constexpr Cast casts[] = {{woman, 127, man, 105}, {woman, 217, woman, 60}, {man, 105, woman, 217}};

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

  /// What is filmed from now on: where people are, or between them.
  void aim() {
    constexpr Point feet{25, 8};  // from the corner of a doll
    CIsometricMap::sharedMap()->lookAt(middle, 2.4f);
    const auto& people = shop_.everybody.getM_charInstance();
    feet_ = {};
    for (const auto& person : people) feet_ = feet_ + person->m_zupCharacter->toWindow().apply(feet);
    feet_ = feet_ * (pixelsPerPoint / static_cast<float>(people.size()));
  }

  void film(const Strip& strip, const std::string& file, bool live = false) {
    Pixels all(strip.columns * strip.width, strip.rows * strip.height);
    film(strip, all, 0, live);
    all.savePng(file);
  }
  /// Below what was filmed before. People go on by themselves, or only their dolls do.
  void film(const Strip& strip, Pixels& all, int firstRow, bool live) {
    shop_.guests.reorderObjectInShop();
    readPictures();
    for (int moment = 0; moment < strip.columns * strip.rows; ++moment) {
      stage_.frame();
      const Pixels now = director::picture();
      const int left = static_cast<int>(feet_.x) - strip.width / 2,
                top = std::max(now.height - static_cast<int>(feet_.y) - strip.height / 2 - strip.raised, 0);
      for (int y = 0; y < strip.height; ++y)
        std::copy_n(
            now.at(left, top + y), strip.width * 4,
            all.at(moment % strip.columns * strip.width, (firstRow + moment / strip.columns) * strip.height + y));
      for (int i = 0; i < strip.between; ++i) live ? shop_.step() : goOn();
    }
  }

 private:
  void readPictures() {
    for (int i = 0; i < 12; ++i) {
      shop_.play->setNetworkLock(false);  // there is no server to wait for
      goOn();
      stage_.run(0.05);
      const Ahead<bool> last([] { return true; });  // of what is read beside the frame
      last.begin();
      stage_.waitFor([&] { return last.isReady(); });
    }
  }
  void goOn() {
    for (const auto& person : shop_.everybody.getM_charInstance()) person->m_zupCharacter->goOneFrame();
  }

  Stage& stage_;
  SampleShop shop_;
  Point feet_;  // in the window's pixels
};

/// A row for each cast, and again with the furniture turned round.
void showService(Studio& studio, const Demo& demo, const std::string& file) {
  constexpr Strip strip{7, 1, 320, 400, 120, 7};
  const Service& service = *services::of(demo.step);
  CFurnitureMng& pieces = *CFurnitureMng::sharedMng();
  for (int variant = 0; variant < service.clerkPose.variants; ++variant) {
    Pixels all(strip.columns * strip.width, 2 * static_cast<int>(std::size(casts)) * strip.height);
    int row = 0;
    for (const int direction : {0, 1})
      for (const Cast& cast : casts) {
        studio.furnish({{middle.x, middle.y, demo.furniture, service.furniture, direction}});
        GCharacter& guest = studio.enter(customer, cast.guest, noJob);
        GCharacter& helper = studio.enter(clerk, cast.helper, service.job);
        guest.m_zupCharacter->setClothesWithSubParts(CzupCharacter::hair, cast.guestsHair);
        helper.m_zupCharacter->setClothesWithSubParts(CzupCharacter::hair, cast.helpersHair);
        guest.m_curTargetKind = service.furniture;
        guest.standOn(*pieces.getLocationForAI(service.furniture, guest.m_chaIndex));
        guest.takeSeated(service.pose);
        helper.m_occupied_char_id = guest.m_chaIndex;
        helper.standOn(*pieces.GetPosOccupiedFurniture(guest.m_chaIndex, service.furniture));
        helper.takeAtWork(service.clerkPose, service.furniture, variant);
        studio.aim();
        studio.film(strip, all, row++, false);
      }
    all.savePng(file + (variant ? "-" + std::to_string(variant + 1) : "") + ".png");
  }
}

/// Somebody who gets up, and sits down again: for a service, or on the sofa.
void showSitting(Studio& studio, int piece, const Service* service, const std::string& file) {
  constexpr Strip strip{12, 2, 260, 400, 110, 1};
  const int kind = service ? service->furniture : furniture::sofa;
  studio.furnish({{middle.x, middle.y, piece, kind}});
  GCharacter& guest = studio.enter(customer, woman, noJob);
  guest.m_curTargetKind = kind;
  const IntPoint seat = *CFurnitureMng::sharedMng()->getLocationForAI(kind, guest.m_chaIndex);
  guest.standOn(seat);
  guest.takeSeated(service ? service->pose : services::seatOf(kind).rest);
  studio.aim();
  guest.walkTo(grid::neighbour(seat, grid::downRight), GuestAction::listenToAdvice);
  studio.film(strip, file + "-up.png", true);
  if (service) {
    guest.m_waitService = service->step;
    guest.m_license = SampleShop::licenceOf(service->step);
  }
  guest.walkToSeat(seat, service ? GuestAction::takePlace : GuestAction::sitDown);
  studio.film(strip, file + "-down.png", true);
  if (!service) return;
  guest.showResult();
  guest.complete(GuestAction::showOff);
  studio.film(strip, file + "-done.png", true);
}

void showMovement(Studio& studio, int number, const std::string& file) {
  constexpr int firstThatIsNoWalk = 20;
  studio.furnish({});
  GCharacter& person = studio.enter(customer, number % 2 ? man : woman, noJob);
  person.m_zupCharacter->setAnimation(number);
  person.standOn(middle);
  studio.aim();
  studio.film({9, 2, 200, 320, 80, number < firstThatIsNoWalk ? 1 : 6}, file + ".png");
}

/// Whatever customers do on it.
void showPiece(Studio& studio, const FurnitureData& piece, const std::string& file) {
  for (const auto& [name, step, usual] : demos)
    if (services::of(step)->furniture == piece.kind)
      showService(studio, {name, step, piece.ObjectNum}, file + "-" + name);
  if (piece.kind == furniture::sofa) showSitting(studio, piece.ObjectNum, nullptr, file);
}

}  // namespace

/// Film strips of how people move: of all services and much else, or only of some services, animations or pieces of
/// furniture.
/// strips DIR [cut,sitting | 545,320 | 9010]
int main(int argc, char** argv) {
  const std::string folder = argc > 1 ? argv[1] : "strips";
  std::vector<std::string> known{"sitting"}, wanted, numbers;
  for (const Demo& demo : demos) known.push_back(demo.name);
  for (const std::string& name : ZupUtility::ArrayByString(argc > 2 ? argv[2] : others, ","))
    (std::isdigit(name[0]) ? numbers : wanted).push_back(name);
  if (!areKnown(wanted, known)) return 2;
  if (argc < 3) wanted = known;
  std::filesystem::create_directories(folder);
  Stage stage;
  unpackResources(stage);
  Studio studio(stage);
  for (const Demo& demo : demos)
    if (std::ranges::count(wanted, demo.name)) showService(studio, demo, folder + "/" + demo.name);
  if (std::ranges::count(wanted, "sitting")) {
    for (const auto& [name, step, piece] : demos)
      showSitting(studio, piece, services::of(step), folder + "/sitting-" + name);
    showSitting(studio, 15003, nullptr, folder + "/sitting-sofa");
  }
  for (const std::string& number : numbers) {
    const std::string file = folder + "/" + number;
    const FurnitureData* piece = FurnituresManager::getInstance()->getItemByID(std::stoi(number));
    piece ? showPiece(studio, *piece, file) : showMovement(studio, std::stoi(number), file);
  }
}

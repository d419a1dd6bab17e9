#include <json/json.h>

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <functional>
#include <new>
#include <pugixml.hpp>
#include <thread>
#include <vector>

#include "engine/Application.h"
#include "engine/Chance.h"
#include "engine/Files.h"
#include "engine/Settings.h"
#include "engine/Sprite.h"
#include "engine/sdl/Output.h"
#include "sandbox/ResourceServer.h"
#include "sandbox/Server.h"
#include "src/app/BuildSettings.h"
#include "src/app/Places.h"
#include "src/data/StateManager.h"
#include "src/data/ZupGameData.h"
#include "src/data/cZupPlistManager.h"
#include "src/data/quests/QuestBook.h"
#include "src/net/Unpacked.h"
#include "src/net/ZupCallBack.h"
#include "src/net/ZupSendData.h"
#include "src/platform/UnzipUtil.h"
#include "src/platform/cPatchManager.h"
#include "src/platform/defaultFiles.h"
#include "tests/AllTables.h"
#include "tests/Archive.h"
#include "tests/Stage.h"
#include "tests/game/Tables.h"
#include "tests/net/Packed.h"

// Ratios measured in one run: ours over the plainest way to do the same. Times alone would say more about the
// machine.

namespace {

size_t allocations = 0;

double secondsFor(const std::function<void()>& work) {
  const auto start = std::chrono::steady_clock::now();
  work();
  return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

/// The middle of many runs, ours and theirs taking turns so that both meet the same machine.
double ratio(int runs, const std::function<void()>& ours, const std::function<void()>& theirs) {
  std::vector<double> ratios;
  for (int i = 0; i < runs; ++i) {
    const double ourTime = secondsFor(ours);
    ratios.push_back(ourTime / secondsFor(theirs));
  }
  std::nth_element(ratios.begin(), ratios.begin() + runs / 2, ratios.end());
  return ratios[runs / 2];
}

void report(const char* what, double value, double limit) {
  std::printf("%-46s %6.2f   (at most %.1f)%s\n", what, value, limit, value <= limit ? "" : "   TOO MUCH");
}

float upTo(int most) { return static_cast<float>(chance::next() % most); }

Sprite* addSprite(Node& parent, Texture* texture, Point position) {
  auto* sprite = new Sprite(texture);
  sprite->setPosition(position);
  parent.addChild(sprite);
  return sprite;
}

/// A full shop: 1,400 tiles, 400 pieces of furniture and 300 people of 25 parts each.
void fillShop(Node& shop) {
  const auto pictures = [](int count, int width, int height) {
    std::vector<Ptr<Texture>> textures;
    for (int i = 0; i < count; ++i) {
      Pixels pixels = Pixels(width, height, {static_cast<uint8_t>(i * 9), 100, 150});
      // Round edges, as real pictures have: nothing is gained by opaque ones.
      for (int y = 0; y < height; ++y) pixels.at(0, y)[3] = pixels.at(width - 1, y)[3] = 100;
      textures.push_back(new Texture(std::move(pixels)));
    }
    return textures;
  };
  const auto tiles = pictures(1, 88, 44);
  const auto furniture = pictures(40, 88, 88);
  const auto parts = pictures(25, 32, 32);
  for (int i = 0; i < 1400; ++i) addSprite(shop, tiles[0], {i % 21 * 22.f, i / 21 * 5.f});
  for (int i = 0; i < 400; ++i) addSprite(shop, furniture[i % 40], {upTo(480), upTo(320)});
  for (int i = 0; i < 300; ++i) {
    auto* person = new Node;
    person->setPosition({upTo(480), upTo(320)});
    shop.addChild(person);
    for (const auto& part : parts) addSprite(*person, part, {upTo(20), upTo(40)});
  }
}

struct Quad {
  SDL_Texture* texture;
  SDL_Rect source;
  SDL_FRect target;
};

void collectQuads(const Node& node, std::vector<Quad>& quads) {
  if (const auto* sprite = dynamic_cast<const Sprite*>(&node)) {
    const Texture& texture = *sprite->texture();
    const Point corner = sprite->toWindow().apply({0, sprite->size().height});
    quads.push_back({texture.onScreen()->handle,
                     {texture.onScreen()->x, texture.onScreen()->y, texture.pixelWidth(), texture.pixelHeight()},
                     {std::floor(corner.x * 2), std::floor(640 - corner.y * 2), texture.pixelWidth() * 1.f,
                      texture.pixelHeight() * 1.f}});
  }
  for (const auto& child : node.children()) collectQuads(*child, quads);
}

void measureFrame(Stage& stage) {
  fillShop(stage.scene());
  std::vector<Quad> quads;
  collectQuads(stage.scene(), quads);
  const auto ours = [] {
    director::advance(1 / 60.f);
    director::draw();
  };
  const auto straight = [&] {
    SDL_SetRenderDrawColor(output().renderer, 0, 0, 0, 255);
    SDL_RenderClear(output().renderer);
    for (const Quad& quad : quads) SDL_RenderCopyF(output().renderer, quad.texture, &quad.source, &quad.target);
    SDL_RenderPresent(output().renderer);
  };
  std::printf("%zu quads\n", quads.size());
  report("A full shop's frame / the same quads by SDL", ratio(31, ours, straight), 1.3);

  allocations = 0;
  for (int i = 0; i < 60; ++i) ours();
  report("Allocations in a frame that stands still", static_cast<double>(allocations) / 60, 0);
}

void measureUnpacking(Stage& stage) {
  std::vector<std::pair<std::string, std::string>> entries;
  for (int i = 0; i < 300; ++i) {
    std::string bytes(300000, 0);
    for (char& c : bytes) c = static_cast<char>(chance::next() % 40);
    entries.emplace_back("assets/Resources/Images/" + std::to_string(i) + ".png", std::move(bytes));
  }
  const std::string archive = "/bench.zip";
  writeArchive(files::onDisk(archive), entries);
  const auto ours = [&] {
    const Ptr<UnzipUtil> unzip = new UnzipUtil;
    unzip->unzip(archive, "data/", {"assets/Resources/"});
    while (unzip->getState() == UnzipUtil::State::working)
      std::this_thread::sleep_for(std::chrono::microseconds(100));
  };
  const std::string command = "unzip -qo " + files::onDisk(archive) + " -d " + files::onDisk(writableFolder) +
                              "unzip && sync -f " + files::onDisk(writableFolder);
  report("Unpacking the package / unzip", ratio(5, ours, [&] { (void)!std::system(command.c_str()); }), 1.2);
  stage.frame();
}

int64_t read = 0;

void readFriends(const Reply& reply) {
  for (const Reply row : reply["data"]) read += row.at(0).asInt64() + row.at(1).asInt() + row.at(2).asText().size();
}

const Replies friends({{"bench.friends", readFriends}});

void measureReplies() {
  using Friend = std::tuple<std::string, int, std::string, std::string>;
  const std::vector<Friend> rows(1500,
                                 {"8589934592", 123456, "nickname", "http://photos/of/a/friend/that/is/long.png"});
  const std::string bytes = packedReply("bench.friends", 0, rows);
  const auto ours = [&] { ZupCallBack::processWithRecivedData(Unpacked(bytes).reply()); };
  const auto straight = [&] { msgpack::unpack(bytes.data(), bytes.size()); };
  report("Unpacking and handling 100 KB / unpacking", ratio(201, ours, straight), 2);
}

void measureRequests() {
  constexpr int pieces = 400;
  Json::Value same;
  for (int i = 0; i < pieces; ++i) {
    Json::Value& row = same["data"].append(Json::arrayValue);
    for (const int number : {i, 1234, 7}) row.append(number);
    row.append("a piece of furniture");
  }
  const auto ours = [] {
    Value::List rows;
    for (int i = 0; i < pieces; ++i) rows.push_back(Value::List{i, 1234, 7, "a piece of furniture"});
    return ZupSendData::getJsonString(Value::Map{{"data", std::move(rows)}});
  };
  Json::StreamWriterBuilder compact;
  compact["indentation"] = "";
  report("Building and writing a request / writing", ratio(201, ours, [&] { Json::writeString(compact, same); }), 2);
}

void measureTables() {
  loadSampleTables();
  const auto reading = [] { cZupPlistManager::GetInstance()->loadAllPlistFiles(); };
  const auto parsing = [] {
    for (const std::string file : tableFiles)
      pugi::xml_document().load_file(files::onDisk(tableFolder + file).c_str());
  };
  report("Reading all tables / parsing their files", ratio(101, reading, parsing), 2);
  const auto makingRecords = [] { AllTables(); };
  report("Making records of all rows / reading them", ratio(101, makingRecords, reading), 1);
}

void measurePatching() {
  ResourceServer resources(SAMPLE_RESOURCES);
  const Server server("resourceServer", [&](httplib::Server& http) { resources.addAnswers(http); });
  buildSettings().resourceServer = server.address();
  const auto ours = [] {
    settings::setBool("FirstLaunch", false);
    cPatchManager* patcher = cPatchManager::GetInstance();
    patcher->preparePatch();
    while (patcher->totalCount() > 0) application::frame();
  };
  std::string addresses;
  for (const auto& [folder, file, isRequired] : defaultFiles()) {
    const std::string path = folder + "/" + file;
    addresses +=
        "url = " + server.address() + "/patch_new" + path + "\noutput = " + files::onDisk("/curl" + path) + "\n";
  }
  files::write("/addresses", addresses);
  const std::string command =
      "curl -s --parallel --parallel-max 30 --create-dirs -K " + files::onDisk("/addresses") + " 2>/dev/null";
  report("Patching everything / curl --parallel", ratio(5, ours, [&] { (void)!std::system(command.c_str()); }), 1.3);
}

/// All slots at once: each has a quest that the player is working on.
void measureQuests() {
  QuestBook& book = *QuestBook::getInstance();
  StateManager::sharedManager()->state.isDailyHandled = true;
  ZupGameData::sharedData()->setM_level(60);
  std::vector<QuestData> quests;
  for (int slot = 1; slot <= questSlots::count; ++slot) {
    const int chain = questSlots::isStory(slot) ? 0 : slot == questSlots::event ? questSlots::eventLine + 1 : 701;
    quests.push_back(QuestData::fromServer({slot, chain, slot == questSlots::main ? 6 : 1, true}));
  }
  book.StartQuest(quests);
  for (int i = 0; i < 5; ++i) book.quest_update(1);
  constexpr int minute = 60 * 60;
  const double seconds = secondsFor([&] {
    for (int frame = 0; frame < minute; ++frame) book.quest_update(1 / 60.f);
  });
  report("Quests in all slots, % of a frame", seconds / minute * 60 * 100, 1);
}

}  // namespace

[[gnu::noinline]] void* operator new(size_t size) {
  ++allocations;
  if (void* memory = std::malloc(size)) return memory;
  throw std::bad_alloc();
}
[[gnu::noinline]] void operator delete(void* memory) noexcept { std::free(memory); }
[[gnu::noinline]] void operator delete(void* memory, size_t) noexcept { std::free(memory); }

int main() {
  Stage stage;
  measureFrame(stage);
  measureTables();
  measureQuests();
  measureUnpacking(stage);
  measureReplies();
  measureRequests();
  measurePatching();
}

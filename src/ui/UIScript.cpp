#include "src/ui/UIScript.h"

#include <algorithm>
#include <cstdlib>
#include <map>
#include <memory>
#include <optional>
#include <pugixml.hpp>

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Value.h"
#include "src/ui/uiutil.h"

namespace {

constexpr std::string_view tabPrefix = "tab_";
/// Protects against harmful scripts. The game's own have fewer than 100 elements.
constexpr size_t maxElements = 1000;

float numberOrDefault(const pugi::xml_attribute& attribute, float defaultValue) {
  return attribute ? leadingNumber(attribute.value()) : defaultValue;
}

Point positionOf(const pugi::xml_node& element) {
  const auto x = element.attribute("openglX"), y = element.attribute("openglY");
  if (x && y) return util::convertFromRetinaDisplay(leadingNumber(x.value()), leadingNumber(y.value()));
  logLine("an element of a layout script has no position");
  return {};
}

std::unique_ptr<UIContiner> parseScript(const std::optional<std::string>& text) {
  pugi::xml_document document;
  if (!text || !document.load_buffer(text->data(), text->size())) return nullptr;
  const pugi::xml_node scene = document.child("scene");
  if (!scene) return nullptr;
  auto script = std::make_unique<UIContiner>();
  // Scripts contain pixels, which are half a point wide.
  script->size =
      Size{numberOrDefault(scene.attribute("width"), 960), numberOrDefault(scene.attribute("height"), 640)} * 0.5f;
  for (const pugi::xml_node& element : scene.children()) {
    if (script->elements.size() == maxElements) break;
    constexpr int pictureType = 0;  // elements of other types are ignored
    if (element.type() != pugi::node_element || element.attribute("type").as_int(pictureType) != pictureType)
      continue;
    script->elements.push_back(
        {element.attribute("id").value(), positionOf(element), util::replacePath(element.attribute("img").value())});
  }
  return script;
}

/// Adds elements that the downloaded script lacks, but only those with an id. They keep their place in the drawing
/// order of the original.
void addMissingElements(UIContiner& script, const UIContiner& original) {
  auto& elements = script.elements;
  for (size_t i = 0; i < original.elements.size(); ++i) {
    const SpriteResource& element = original.elements[i];
    if (element.id.empty() || std::ranges::count(elements, element.id, &SpriteResource::id) > 0) continue;
    elements.insert(elements.begin() + static_cast<long>(std::min(i, elements.size())), element);
  }
}

/// Splits the id of a tab. For "tab_2_body", the result is "_body" and 2.
std::pair<std::string, long> splitTabId(const SpriteResource& element) {
  char* ending = nullptr;
  const long number = std::strtol(element.id.c_str() + tabPrefix.size(), &ending, 10);
  return {ending, number};
}

/// Sorts the tabs by their numbers and removes duplicates. Screens number their tabs in the order of the script, and
/// a downloaded script may contain them in the wrong order.
void sortTabs(std::vector<SpriteResource>& elements) {
  // By the ending of the id, such as "_body", and then by number
  std::map<std::string, std::map<long, SpriteResource>> tabs;
  for (const SpriteResource& element : elements) {
    if (!element.id.starts_with(tabPrefix)) continue;
    const auto [ending, number] = splitTabId(element);
    tabs[ending].emplace(number, element);
  }
  std::vector<SpriteResource> result;
  for (SpriteResource& element : elements) {
    if (element.id.starts_with(tabPrefix)) {
      // The tab with the lowest remaining number takes this place.
      auto& remaining = tabs[splitTabId(element).first];
      if (remaining.empty()) continue;
      element = remaining.extract(remaining.begin()).mapped();
    }
    result.push_back(std::move(element));
  }
  elements = std::move(result);
}

std::unique_ptr<UIContiner> loadScript(const std::string& name) {
  auto script = parseScript(files::read(name));
  if (!script) logLine("the layout script can't be read: %s", name.c_str());
  auto original = parseScript(files::readOriginal(name));
  if (!script) script = std::move(original);
  else if (original) addMissingElements(*script, *original);
  if (!script) return nullptr;
  sortTabs(script->elements);
  for (size_t i = 0; i < script->elements.size(); ++i)
    if (const std::string& id = script->elements[i].id; !id.empty()) script->indexById.emplace(id, i);
  return script;
}

}  // namespace

const SpriteResource* UIContiner::find(const std::string& id) const {
  const auto found = indexById.find(id);
  return found == indexById.end() ? nullptr : &elements[found->second];
}

const UIContiner* UIScriptMgr::get(const std::string& name) {
  static auto& scripts = *new std::unordered_map<std::string, std::unique_ptr<UIContiner>>;
  auto& script = scripts[name];
  if (!script) script = loadScript(name);
  return script.get();
}

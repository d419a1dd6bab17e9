#include "src/ui/UIScript.h"

#include <algorithm>
#include <boost/property_tree/xml_parser.hpp>
#include <memory>
#include <optional>
#include <sstream>

#include "engine/Files.h"
#include "engine/Log.h"
#include "src/ui/uiutil.h"

namespace {

using Element = boost::property_tree::ptree;

template <class T>
T attribute(const Element& element, const std::string& name, T missing) {
  return element.get("<xmlattr>." + name, missing);
}

Point positionOf(const Element& element) {
  constexpr float missing = -100000;
  const Point pixels{attribute(element, "openglX", missing), attribute(element, "openglY", missing)};
  if (pixels.x != missing && pixels.y != missing) return util::convertFromRetinaDisplay(pixels.x, pixels.y);
  logLine("UI Xml Parser(position) Error");
  return {};
}

std::optional<Element> parse(const std::optional<std::string>& text) {
  if (!text) return {};
  std::istringstream stream(*text);
  Element document;
  try {
    read_xml(stream, document, boost::property_tree::xml_parser::no_comments);
  } catch (const boost::property_tree::xml_parser_error&) {
    return {};
  }
  const auto scene = document.get_child_optional("scene");
  return scene ? std::optional(*scene) : std::nullopt;
}

std::unique_ptr<UIContiner> read(const std::optional<std::string>& text) {
  const auto scene = parse(text);
  if (!scene) return nullptr;
  auto script = std::make_unique<UIContiner>();
  script->size = Size{attribute(*scene, "width", 960.f), attribute(*scene, "height", 640.f)} * 0.5f;
  for (const auto& [tag, element] : *scene) {
    constexpr int image = 0;
    if (tag == "<xmlattr>" || attribute(element, "type", image) != image) continue;
    script->elements.push_back({attribute(element, "id", std::string()), positionOf(element),
                                util::replacePath(attribute(element, "img", std::string()))});
  }
  return script;
}

/// Missing elements take the place in the drawing order that they have in the original.
void complete(UIContiner& script, const UIContiner& original) {
  auto& elements = script.elements;
  for (size_t i = 0; i < original.elements.size(); ++i) {
    const SpriteResource& element = original.elements[i];
    if (element.id.empty() || std::ranges::count(elements, element.id, &SpriteResource::id) > 0) continue;
    elements.insert(elements.begin() + static_cast<long>(std::min(i, elements.size())), element);
  }
}

std::unique_ptr<UIContiner> load(const std::string& name) {
  auto script = read(files::read(name));
  if (!script) logLine("UI xml Load Error : %s", name.c_str());
  auto original = read(files::readOriginal(name));
  if (!script) script = std::move(original);
  else if (original) complete(*script, *original);
  if (!script) return nullptr;
  for (size_t i = 0; i < script->elements.size(); ++i)
    if (const std::string& id = script->elements[i].id; !id.empty()) script->named.emplace(id, i);
  return script;
}

}  // namespace

const SpriteResource* UIContiner::find(const std::string& id) const {
  const auto found = named.find(id);
  return found == named.end() ? nullptr : &elements[found->second];
}

const UIContiner* UIScriptMgr::get(const std::string& name) {
  static auto& scripts = *new std::unordered_map<std::string, std::unique_ptr<UIContiner>>;
  auto& script = scripts[name];
  if (!script) script = load(name);
  return script.get();
}

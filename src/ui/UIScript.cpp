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

std::optional<Element> readScene(const std::string& name) {
  const auto text = files::read(name);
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

std::unique_ptr<UIContiner> load(const std::string& name) {
  const auto scene = readScene(name);
  if (!scene) {
    logLine("UI xml Load Error : %s", name.c_str());
    return nullptr;
  }
  auto script = std::make_unique<UIContiner>();
  script->size = Size{attribute(*scene, "width", 960.f), attribute(*scene, "height", 640.f)} * 0.5f;
  for (const auto& [tag, element] : *scene) {
    constexpr int image = 0;
    if (tag == "<xmlattr>" || attribute(element, "type", image) != image) continue;
    const std::string id = attribute(element, "id", std::string());
    if (!id.empty()) script->named.emplace(id, script->elements.size());
    script->elements.push_back(
        {id, positionOf(element), util::replacePath(attribute(element, "img", std::string()))});
  }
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

#include "content/dolls/Looks.h"

namespace {

using namespace dolls;

std::string named(const char* kind, int type) { return std::string(kind) + "_" + std::to_string(type); }

template <class Look>
void addSheets(std::vector<PartPicture>& all, const std::vector<Look>& looks) {
  for (const Look& look : looks) addSheet(all, sheetOf(look));
}

}  // namespace

dolls::LookSheet dolls::sheetOf(const FaceLook& look) {
  return {named("face", look.type), {{face, look.type}, {mouth, look.type}}};
}

dolls::LookSheet dolls::sheetOf(const HairLook& look) { return {named("hair", look.type), {{hair, look.type}}}; }

dolls::LookSheet dolls::sheetOf(const TopLook& look) {
  LookSheet sheet{named("top", look.type), {{chest, look.type}, {upperArm, look.type}, {forearm, look.type}}};
  if (look.bottom) sheet.wornWith = {{hips, look.bottom}, {thigh, look.bottom}, {shin, look.bottom}};
  return sheet;
}

dolls::LookSheet dolls::sheetOf(const BottomLook& look) {
  const int legs = look.legs ? look.legs : look.type;
  return {named("bottom", look.type), {{hips, look.type}, {thigh, legs}, {shin, legs}}};
}

dolls::LookSheet dolls::sheetOf(const ShoeLook& look) {
  LookSheet sheet{named("shoes", look.type), {{foot, look.type}}};
  // Numbers below 1000 belong to trousers
  if (look.cut == Shoe::boot) sheet.parts.emplace_back(shin, 1000 + look.type);
  return sheet;
}

dolls::LookSheet dolls::sheetOf(const HatLook& look) { return {named("hat", look.type), {{hat, look.type}}}; }

dolls::LookSheet dolls::sheetOf(const CareLook& look) { return {named("care", look.type), {{look.part, look.type}}}; }

void dolls::addSheet(std::vector<PartPicture>& all, const LookSheet& sheet) {
  const size_t first = all.size();
  int y = 0;
  for (const auto& [part, type] : sheet.parts) {
    all.push_back({part, type, sheet.name, 0, y, rowWidth(part) / cellOf(part).frames, rowHeight(part)});
    if (y > 0) all[first].wornWith.emplace_back(part, type);
    y += rowHeight(part);
  }
  for (const auto& [part, type] : sheet.wornWith) all[first].wornWith.emplace_back(part, type);
}

std::vector<dolls::PartPicture> dolls::looks() {
  std::vector<PartPicture> all;
  addSheets(all, faceLooks());
  addSheets(all, hairLooks());
  addSheets(all, bottomLooks());
  addSheets(all, topLooks());
  addSheets(all, shoeLooks());
  addSheets(all, hatLooks());
  addSheets(all, careLooks());
  return all;
}

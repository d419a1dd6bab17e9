#include "content/dolls/Bodies.h"

#include <iterator>

dolls::LookSheet dolls::bodySheet(BareBody body) {
  LookSheet sheet{body == woman ? "body_0" : "body_1", {}};
  for (const Part part : {head, chest, hips, upperArm, forearm, hand, thigh, shin, foot})
    sheet.parts.emplace_back(part, body);
  return sheet;
}

std::vector<dolls::PartPicture> dolls::bodies() {
  // The far arm and leg look like the near ones.
  constexpr std::pair<Part, Part> alike[] = {{upperArm, farUpperArm}, {forearm, farForearm}, {hand, farHand},
                                             {thigh, farThigh},       {shin, farShin},       {foot, farFoot}};
  std::vector<PartPicture> all;
  for (const BareBody body : {woman, man}) {
    const size_t first = all.size();
    addSheet(all, bodySheet(body));
    all[first].wornWith.clear();
    for (size_t i = first, end = all.size(); i < end; ++i)
      for (const auto& [nearer, farther] : alike)
        if (all[i].kind == nearer) {
          PartPicture other = all[i];
          other.kind = farther;
          all.push_back(other);
        }
  }
  return all;
}

std::vector<dolls::PartPicture> dolls::props() {
  std::vector<PartPicture> all;
  for (int i = 0; i < std::ssize(propNames); ++i)
    all.push_back({firstProp + i, 1, "props", i % propsInARow * propPixels, i / propsInARow * propPixels, propPixels,
                   propPixels});
  return all;
}

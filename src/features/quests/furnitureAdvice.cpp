#include "src/features/quests/furnitureAdvice.h"

#include <array>
#include <set>

#include "src/app/ClearAtSignOut.h"
#include "src/features/decorating/FurnitureTabs.h"

namespace {

std::set<std::string> shownTexts;
const ClearAtSignOut atSignOut([] { shownTexts.clear(); });

/// The names of services, in the order of the buttons on the tab `beauty`.
constexpr std::array serviceNames{"컷", "샴푸", "퍼머", "메이크업", "네일아트", "마사지", "태닝", "풋케어", "스파"};

/// Says that the shop needs more furniture for a service. `index` is the index of the service's button on the tab.
std::string adviceForService(size_t index) {
  const size_t henna = serviceNames.size();  // the last button; its advice is worded differently
  if (index == henna)
    return "샵에 헤나 가구가 부족해서 손님들이 불편을 겪고 있어요.\n헤나 가구를 추가 설치해 주세요.";
  if (index > henna) return "";
  const std::string name = serviceNames[index];
  constexpr size_t cut = 0;  // the advice says "hair service" instead of "cut service"
  const std::string service = index == cut ? "헤어" : name;
  return "샵에 " + name + " 가구가 부족해서 " + service + " 서비스를 받지 못하고.\n돌아가는 손님들이 있어요.\n" +
         name + " 가구를 추가 설치해 주세요.";
}

std::string adviceForButton(int tab, int buttonIndex) {
  using namespace furnitureTabs;
  constexpr int sofa = 0;
  if (tab == extension)  // says how to earn hearts, a currency that also pays for a larger shop
    return "친구샵을 방문하면 매일 하트 1개씩 얻을 수 있어요.\n하트는 알바 구매, 가구 구매, 라이선스 업그레이드,\n"
           "샵 확장 등에 사용하는 중요한 아이템이에요!";
  if (tab == beauty && buttonIndex >= 0) return adviceForService(static_cast<size_t>(buttonIndex));
  if (tab == interior && buttonIndex == sofa)
    return "샵에 소파 가구가 부족해서 손님들이 불편을 겪고 있어요.\n쇼파를 추가 설치해 주세요.";
  return "";
}

}  // namespace

std::string furnitureAdvice::getIfNew(int tab, int buttonIndex) {
  const std::string text = adviceForButton(tab, buttonIndex);
  return shownTexts.insert(text).second ? text : "";
}

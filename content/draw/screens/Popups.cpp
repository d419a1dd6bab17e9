#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Icons.h"
#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;
using namespace panels;

/// Creates a picture that `draw` fills from edge to edge.
Picture filled(const std::string& file, int width, int height, void (*draw)(Canvas&, Box)) {
  return {file, width, height, [=](Canvas& canvas) { draw(canvas, {0, 0, double(width), double(height)}); }};
}

/// A border of lace along the lower edge, between the flowers. It is low, because the last line of text is right
/// above it.
void lace(Canvas& canvas, Box paper) {
  constexpr double flowers = 62, size = 24;
  const double bottom = paper.y + paper.height - 3;
  const int loops = static_cast<int>((paper.width - 2 * flowers) / size);
  const double left = paper.x + (paper.width - loops * size) / 2;
  canvas.inside(shapes::box({left, bottom - size, loops * size, size}), [&] {
    for (int i = 0; i < loops; ++i) {
      const double x = left + (i + 0.5) * size;
      canvas.draw(shapes::circle({x, bottom}, size / 2), {.fill = {blush, pink.mixed(white, 0.5)}});
      canvas.draw(shapes::circle({x, bottom - 5}, 2.5), {.fill = {white}});
    }
  });
}

/// A card that contains nothing but text.
void note(Canvas& canvas, Box frame) {
  letter(canvas, frame);
  lace(canvas, frame);
}

/// The card with the player's membership number.
void membership(Canvas& canvas, Box frame) {
  letter(canvas, frame);
  caption(canvas, "회원 번호", 20, {frame.x + frame.width / 2, frame.y + 26}, cerise);
}

/// A pop-up window. The title is on the awning, which is `band` pixels high. If `cardHeight` isn't 0, there is a card
/// of this height for text.
Picture windowPicture(const std::string& file, int width, int height, int band, int cardHeight = 0) {
  return {file, width, height, [=](Canvas& canvas) {
            window(canvas, {0, 0, double(width), double(height)}, band);
            if (cardHeight > 0) note(canvas, {12, band + 18.0, width - 24.0, double(cardHeight)});
          }};
}

/// The window for a finished quest. It has only one button, so there is room for decorations beside it.
void celebration(Canvas& canvas) {
  window(canvas, {0, 0, 840, 516}, 64);
  decor::sparkles(canvas, {{{64, 410}, 12}, {{270, 468}, 10}, {{574, 408}, 10}, {{782, 470}, 12}});
  decor::stickers(
      canvas,
      {{"🎉", {118, 444}, 76, -6}, {"🌷", {208, 446}, 50, -10}, {"🎈", {634, 440}, 76, -8}, {"🏆", {726, 440}, 78, 8}});
}

/// The shadow behind a message. It is larger than the screen, and its soft edge is visible while the message grows to
/// its full size.
void shade(Canvas& canvas, Box frame) {
  const double blur = frame.width / 12;
  const Box inner{frame.x + blur, frame.y + blur, frame.width - 2 * blur, frame.height - 2 * blur};
  canvas.draw(shapes::box(inner), {.shadow = {.blur = blur, .color = plum.faded(0.45)}});
}

/// A picture that consists of a row of emojis.
Picture still(const std::string& file, int width, int height, const std::vector<std::string>& things) {
  return {file, width, height, [=](Canvas& canvas) {
            canvas.draw(shapes::box({2, 2, width - 4.0, height - 4.0}, 18),
                        {.fill = {ice, blush}, .edge = {2, Color{0xf7d3b0}}});
            const double step = double(width) / things.size();
            for (size_t i = 0; i < things.size(); ++i)
              canvas.icon(things[i], {(i + 0.5) * step, height / 2.0}, height * 0.62,
                          {.degrees = i % 2 ? 8.0 : -8.0, .edge = {3}, .shadow = {.blur = 4, .drop = 2}});
          }};
}

Picture newService(const std::string& file, const std::string& name, const std::vector<std::string>& things) {
  const Picture row = still("", 444, 150, things);
  return {
      "Popup/service_" + file + ".png", 504, 330, [=](Canvas& canvas) {
        card(canvas, {0, 0, 504, 330});
        canvas.draw(shapes::box({122, 28, 260, 56}, 28), {.fill = {lavender, violet}, .edge = {3, plum}, .gloss = 4});
        title(canvas, name, 32, {252, 56});
        canvas.placed({30, 102}, 1, [&] { row.draw(canvas); });
        caption(canvas, "새로운 서비스를 시작할 수 있어요!", 26, {252, 288});
      }};
}

/// One picture for each row of the table of new services, and "any" for all other services.
const Pictures services(
    "UI_Resources",
    {newService("any", "새 서비스", {"💇", "✨", "💅"}), newService("perm", "펌", {"💇", "✨", "🌀"}),
     newService("dye", "염색", {"🎨", "✨", "💇"}), newService("makeup", "메이크업", {"💄", "✨", "💋"}),
     newService("nail", "네일아트", {"💅", "✨", "💎"}), newService("massage", "마사지", {"💆", "✨", "🌿"}),
     newService("tanning", "태닝", {"🌞", "✨", "🌴"}), newService("footcare", "풋케어", {"🦶", "✨", "🧼"}),
     newService("spa", "스파", {"🧖", "✨", "🛁"}), newService("henna", "헤나", {"🌺", "✨", "🖐️"})});

const Pictures windows("UI_Resources", {windowPicture("popup_S.png", 540, 360, 48, 200),
                                        windowPicture("popup_L-hd.png", 720, 540, 62, 372),
                                        windowPicture("Popup/window-hd.png", 552, 370, 64),
                                        windowPicture("Popup/window_high-hd.png", 560, 540, 64),
                                        windowPicture("Popup/window_thanks-hd.png", 552, 400, 64),
                                        windowPicture("Popup/window_wide-hd.png", 800, 370, 64),
                                        windowPicture("Popup/window_server-hd.png", 660, 460, 64),
                                        windowPicture("Popup/window_bonus-hd.png", 472, 440, 64),
                                        windowPicture("Popup/window_revive-hd.png", 688, 500, 64),
                                        windowPicture("Popup/window_talk-hd.png", 750, 410, 74),
                                        {"Popup/window_quest-hd.png", 840, 516, celebration},
                                        filled("Popup/card-hd.png", 504, 192, note),
                                        filled("Popup/card_thanks-hd.png", 504, 216, card),
                                        filled("Popup/card_high-hd.png", 504, 330, card),
                                        filled("Popup/card_server-hd.png", 612, 274, card),
                                        filled("Popup/card_account-hd.png", 448, 156, membership),
                                        filled("Popup/card_bonus-hd.png", 424, 262, card),
                                        filled("Popup/card_revive-hd.png", 640, 256, card),
                                        filled("Popup/card_talk-hd.png", 494, 232, note),
                                        filled("Popup/card_quest-hd.png", 572, 174, card),
                                        filled("Popup/card_wide-hd.png", 760, 172, note),
                                        filled("Popup/slot-hd.png", 184, 164, card),
                                        filled("Popup/photo-hd.png", 112, 112, card),
                                        filled("Popup/strip-hd.png", 780, 84, strip),
                                        filled("Popup/strip_small-hd.png", 200, 52, strip),
                                        filled("Popup/shade-hd.png", 1440, 960, shade),
                                        filled("Popup/shade_small-hd.png", 180, 120, shade)});
const Pictures visitBonus("Image_UI_popup/phone/pop_l",
                          {windowPicture("popup_main.png", 720, 540, 62, 372), filled("box_3.png", 520, 130, card)});

const Pictures keys("UI_Resources",
                    {keyPicture("btn_popup.png", 180, 60, golden), keyPicture("btn_large-hd.png", 300, 68, golden),
                     keyPicture("Popup/btn_no-hd.png", 180, 60, pale),
                     keyPicture("Popup/btn_photo-hd.png", 180, 56, minty, "사진 선택"),
                     keyPicture("Popup/btn_logout-hd.png", 364, 76, minty, "로그아웃"),
                     keyPicture("Popup/btn_leave-hd.png", 364, 76, pale, "회원 탈퇴")});
const Pictures visitKeys("Image_UI/phone", {keyPicture("btn_pink.png", 200, 64, rosy)});

constexpr int wide = 320;
const Pictures titles("UI_Resources",
                      {titlePicture("title_notice.png", 120, 32, "알림"),
                       titlePicture("Image_UI_Mysterybox/title_mysterybox-hd.png", wide, 36, "황금열쇠 획득"),
                       {"Popup/title_congratulations-hd.png", 480, 96,
                        [](Canvas& canvas) {
                          decor::goldLetters(canvas, "축하합니다!", 64, {240, 46});
                        }},
                       titlePicture("Popup/title_gift-hd.png", wide, 36, "두근두근 선물 상자"),
                       titlePicture("Popup/title_give-hd.png", wide, 36, "선물하기"),
                       titlePicture("Popup/title_server-hd.png", wide, 36, "서버 점검 안내"),
                       titlePicture("Popup/title_network-hd.png", wide, 36, "네트워크 안내"),
                       titlePicture("Popup/title_bonus-hd.png", wide, 36, "매일매일 보너스"),
                       titlePicture("Popup/title_quest-hd.png", wide, 36, "퀘스트 완료!"),
                       titlePicture("Popup/title_orders-hd.png", wide, 36, "알바 요청 넓히기"),
                       titlePicture("Popup/title_revive-hd.png", wide, 36, "미용 재료 되살리기"),
                       titlePicture("Popup/title_service-hd.png", wide, 36, "새로운 서비스"),
                       titlePicture("Popup/title_thanks-hd.png", wide, 36, "고마운 친구")});
const Pictures socialTitles("UI_social/NewImages", {titlePicture("title_notice-hd.png", 120, 32, "알림"),
                                                    titlePicture("title_photo-hd.png", wide, 36, "프로필 사진"),
                                                    titlePicture("title_invite-hd.png", wide, 36, "초대 선물")});

/// The row with the name of a present. The game writes the name at the right.
void presentRow(Canvas& canvas) {
  caption(canvas, "이런 선물을 보내요", 25, {132, 22});
  card(canvas, {270, 0, 234, 44});
}

/// The guide's name tag. The game writes her name at the right end.
void nameTag(Canvas& canvas) {
  canvas.draw(shapes::box({2, 2, 236, 36}, 18), {.fill = {butter, gold}, .edge = {2, white}});
  caption(canvas, "뷰티 샵 점원", 20, {94, 20});
}

/// Rays that turn behind gold or cash.
Picture glow(const std::string& file, Color light, Color dark) {
  return {file, 150, 150, [=](Canvas& canvas) {
            for (int i = 0; i < 8; ++i)
              canvas.draw(shapes::turned(shapes::polygon({{75, 75}, {60, 8}, {90, 8}}), {75, 75}, i * 45),
                          {.fill = {light.faded(0.3), dark.faded(0.75)}});
            canvas.draw(shapes::circle({75, 75}, 44), {.fill = {white, light}, .shadow = {8, dark}});
          }};
}

void goldenKey(Canvas& canvas) {
  canvas.draw(shapes::box({6, 6, 408, 236}, 24),
              {.fill = {plum, violet, orchid}, .edge = {4, white}, .shadow = {.blur = 5, .drop = 2}});
  canvas.draw(shapes::circle({230, 124}, 40), {.shadow = {90, butter.faded(0.9)}});
  canvas.icon("🎁", {296, 140}, 120, {.degrees = 6, .edge = {5}, .shadow = {.blur = 8, .drop = 4}});
  canvas.icon("🔑", {172, 122}, 128, {.degrees = -12, .edge = {5}, .shadow = {.blur = 8, .drop = 4}});
  for (const Point at : {Point{96, 50}, {250, 40}, {376, 60}, {366, 206}, {226, 212}, {70, 200}})
    canvas.draw(shapes::sparkle(at, 15), {.fill = {white}, .shadow = {6, gold}});
}

const Pictures scenes("UI_Resources",
                      {{"Popup/present_row-hd.png", 504, 44, presentRow},
                       {"Popup/name_tag-hd.png", 240, 40, nameTag},
                       still("Popup/present-hd.png", 504, 110, {"💝", "🎁", "💐", "🧁"}),
                       still("Popup/friendship-hd.png", 250, 130, {"👭", "💐"}),
                       still("Popup/products-hd.png", 300, 140, {"🧴", "💄", "🧼"}),
                       still("Image_UI_CashGold/alba_cash_icon_pop-hd.png", 180, 88, {"📋", "🧾", "✨"}),
                       glow("Popup/glow_blue-hd.png", ice, blue),
                       glow("Popup/glow_yellow-hd.png", cream, gold),
                       {"Image_UI_Mysterybox/mystery_popup_img-hd.png", 420, 250, goldenKey}});

}  // namespace

#include "content/draw/screens/Panels.h"

namespace {

using namespace palette;

/// What a quest is about. Quests of one kind share their pictures.
struct Story {
  std::string name;
  std::vector<std::string> things;
  Color light, dark;
};

// clang-format off
const std::vector<Story> stories{{"advice", {"💬", "👗"}, blush, pink},
                                 {"clean", {"🧹", "🫧"}, ice, sky},
                                 {"clerk", {"🤝", "🎀"}, lilac, lavender},
                                 {"clothes", {"👗", "🧵"}, peach, salmon},
                                 {"collect", {"🧸", "✨"}, cream, butter},
                                 {"friend", {"💌", "💞"}, blush, orchid},
                                 {"award", {"🏆", "🎉"}, cream, gold},
                                 {"furniture", {"🛋️", "🪴"}, mint, teal},
                                 {"gift", {"🎁", "🌸"}, blush, salmon},
                                 {"job", {"📋", "⏰"}, ice, blue},
                                 {"licence", {"📜", "🎓"}, butter, gold},
                                 {"magazine", {"📖", "📸"}, peach, rose},
                                 {"order", {"📦", "🧴"}, peach, gold},
                                 {"scissors", {"✂️", "👑"}, ice, violet},
                                 {"shop", {"🏠", "💡"}, butter, amber},
                                 {"stage", {"🎭", "🌟"}, lilac, iris},
                                 {"style", {"💈", "✂️"}, lilac, violet}};
// clang-format on

Picture page(const Story& story) {
  return {
      story.name + ".png", 220, 220, [=](Canvas& canvas) {
        canvas.draw(shapes::box({4, 4, 212, 210}, 22),
                    {.fill = {story.light, story.dark}, .edge = {4, white}, .shadow = {.blur = 4, .drop = 1}});
        for (const Point at : {Point{36, 40}, {178, 56}, {186, 184}, {42, 178}})
          canvas.draw(shapes::sparkle(at, 14), {.fill = {white}});
        canvas.icon(story.things[0], {92, 96}, 112, {.degrees = -6, .edge = {5}, .shadow = {.blur = 6, .drop = 3}});
        canvas.icon(story.things[1], {152, 152}, 72, {.degrees = 8, .edge = {4}, .shadow = {.blur = 5, .drop = 2}});
      }};
}

Picture sign(const Story& story) {
  return {
      "icon_" + story.name + ".png", 88, 88, [=](Canvas& canvas) {
        canvas.draw(
            shapes::circle({44, 43}, 37),
            {.fill = {story.light, story.dark}, .edge = {4, white}, .shadow = {.blur = 4, .drop = 2}, .gloss = 4});
        canvas.icon(story.things[0], {44, 43}, 52, {.edge = {2}});
      }};
}

const Pictures pictures("UI_Resources/story_image", [] {
  std::vector<Picture> pictures;
  for (const Story& story : stories) {
    pictures.push_back(page(story));
    pictures.push_back(sign(story));
  }
  return pictures;
}());

Picture present(const std::string& file, const std::string& emoji) {
  return {file, 100, 100, [=](Canvas& canvas) {
            canvas.icon(emoji, {50, 48}, 80, {.edge = {4}, .shadow = {.blur = 5, .drop = 2}});
          }};
}

/// The presents for clerks, in the order of the table of presents.
const Pictures presents("UI_Resources/NpcGift",
                        {present("gift_01.png", "🍰"), present("gift_02.png", "💐"), present("gift_03.png", "💌"),
                         present("gift_04.png", "🧸"), present("gift_05.png", "🌸"), present("gift_06.png", "🍫"),
                         present("gift_07.png", "🧣"), present("gift_08.png", "🎶")});

}  // namespace

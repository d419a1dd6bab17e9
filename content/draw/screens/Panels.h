#pragma once

#include <string>

#include "content/draw/Pictures.h"

/// What windows and lists are made of, so that all of them look alike. Boxes leave room for the shadow beneath.
namespace panels {

struct Tone {
  Color top, bottom, base;
};

inline constexpr Tone golden{palette::butter, palette::gold, palette::amber};
inline constexpr Tone pale{palette::white, palette::lilac, palette::lavender};
inline constexpr Tone rosy{palette::pink, palette::rose, palette::cerise};
inline constexpr Tone minty{Color{0xd4f8e4}, palette::mint, palette::teal};

/// Its upper `band` pixels are an awning that carries the title.
void window(Canvas& canvas, Box frame, double band);
/// The light ground of a text.
void card(Canvas& canvas, Box frame);
/// The same with flowers in its lower corners, pale enough to write on.
void letter(Canvas& canvas, Box frame);
/// A raised thing to press.
void key(Canvas& canvas, Box frame, const Tone& tone);
/// The same, but round.
void knob(Canvas& canvas, Point centre, double radius, const Tone& tone);
/// A sunken strip that light text can stand on.
void strip(Canvas& canvas, Box frame);
/// White, for titles and dark grounds.
void title(Canvas& canvas, const std::string& text, double size, Point centre);
void caption(Canvas& canvas, const std::string& text, double size, Point centre, Color color = palette::brown);

/// A picture that is nothing but one key, with or without a caption.
Picture keyPicture(const std::string& file, int width, int height, const Tone& tone, const std::string& text = "");
/// A round key with an emoji on it.
Picture knobPicture(const std::string& file, int size, const std::string& sign, const Tone& tone);
Picture titlePicture(const std::string& file, int width, int height, const std::string& text);

}  // namespace panels

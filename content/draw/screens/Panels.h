#pragma once

#include <string>

#include "content/draw/Pictures.h"

/// The parts of windows and lists, so that all of them look alike. The boxes include the space for the shadow.
namespace panels {

struct Tone {
  Color top, bottom, base;
};

inline constexpr Tone golden{palette::butter, palette::gold, palette::amber};
inline constexpr Tone pale{palette::white, palette::lilac, palette::lavender};
inline constexpr Tone rosy{palette::pink, palette::rose, palette::cerise};
inline constexpr Tone minty{Color{0xd4f8e4}, palette::mint, palette::teal};

/// A window. Its upper `band` pixels are an awning for the title.
void window(Canvas& canvas, Box frame, double band);
/// A light background for text.
void card(Canvas& canvas, Box frame);
/// Like card(), but with flowers in the lower corners. They are so pale that text can be written on them.
void letter(Canvas& canvas, Box frame);
/// A button.
void key(Canvas& canvas, Box frame, const Tone& tone);
/// A round button.
void knob(Canvas& canvas, Point centre, double radius, const Tone& tone);
/// A dark strip for light text.
void strip(Canvas& canvas, Box frame);
/// White text, for titles and for dark backgrounds.
void title(Canvas& canvas, const std::string& text, double size, Point centre);
void caption(Canvas& canvas, const std::string& text, double size, Point centre, Color color = palette::brown);

/// Creates a picture that contains only a button, with or without a caption.
Picture keyPicture(const std::string& file, int width, int height, const Tone& tone, const std::string& text = "");
/// Creates a picture of a round button with an emoji on it.
Picture knobPicture(const std::string& file, int size, const std::string& sign, const Tone& tone);
Picture titlePicture(const std::string& file, int width, int height, const std::string& text);

}  // namespace panels

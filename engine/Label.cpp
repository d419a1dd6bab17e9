#include "engine/Label.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/Utf8.h"

namespace {

std::vector<std::string> splitLines(const std::string& text) {
  std::vector<std::string> lines(1);
  for (const char c : text) {
    if (c == '\n') lines.emplace_back();
    else lines.back() += c;
  }
  return lines;
}

/// The word that begins at `start`, with the spaces after it.
std::string wordAt(const std::string& line, size_t start) {
  const size_t space = std::min(line.find(' ', start), line.size());
  const size_t next = std::min(line.find_first_not_of(' ', space), line.size());
  return line.substr(start, next - start);
}

std::string withoutSpacesAtEnd(const std::string& text) { return text.substr(0, text.find_last_not_of(' ') + 1); }

/// Breaks a line between words and adds the resulting lines to `lines`. `fits` returns whether a text is narrow
/// enough for one line. A word that is wider than a whole line is broken between characters. Spaces are kept, except
/// at the end of a broken line, where they would move the text to the side.
template <class Fits>
void wrapLine(const std::string& line, Fits fits, std::vector<std::string>& lines) {
  std::string currentLine;
  const auto append = [&](const std::string& wordOrCharacter) {
    if (!currentLine.empty() && !fits(withoutSpacesAtEnd(currentLine + wordOrCharacter)))
      lines.push_back(withoutSpacesAtEnd(std::exchange(currentLine, "")));
    currentLine += wordOrCharacter;
  };
  for (size_t wordStart = 0; wordStart < line.size();) {
    const std::string word = wordAt(line, wordStart);
    wordStart += word.size();
    if (fits(withoutSpacesAtEnd(word))) {
      append(word);
      continue;
    }
    for (size_t i = 0; i < word.size(); i += utf8::characterLength(word, i))
      append(word.substr(i, utf8::characterLength(word, i)));
  }
  // The last line keeps the spaces at its end if there is room for them.
  lines.push_back(fits(currentLine) ? currentLine : withoutSpacesAtEnd(currentLine));
}

}  // namespace

Label::Label(const std::string& text, const std::string& fontFile, float fontSize, Color color)
    : Label(text, fontFile, fontSize, {}, Align::centre, color) {}

Label::Label(const std::string& text, const std::string& fontFile, float fontSize, Size boxSize, Align align,
             Color color)
    : text_(text), fontFile_(fontFile), fontSize_(fontSize), boxSize_(boxSize), align_(align) {
  setColor(color);
  renderText();
}

void Label::setText(const std::string& text) {
  if (text == text_) return;
  text_ = text;
  renderText();
}

void Label::fitTextToBox() {
  isTextFittedToBox_ = true;
  renderText();
}

std::vector<std::string> Label::wrapText(float fontSizeInPixels) const {
  // Texts from other players can be very long. Their pictures would need too much memory.
  constexpr size_t maxBytes = 16 << 10;
  const float boxWidth = boxSize_.width * pixelsPerPoint;
  const auto fits = [&](const std::string& part) {
    return fonts::textWidth(fontFile_, fontSizeInPixels, part) <= boxWidth;
  };
  std::vector<std::string> lines;
  for (const std::string& line : splitLines(std::string(utf8::truncated(text_, maxBytes)))) {
    if (boxWidth > 0) wrapLine(line, fits, lines);
    else lines.push_back(line);
  }
  return lines;
}

void Label::cutToBox(std::vector<std::string>& lines, float fontSizeInPixels) const {
  const size_t maxLines =
      std::max(1.f, boxSize_.height * pixelsPerPoint / fonts::lineHeight(fontFile_, fontSizeInPixels));
  if (lines.size() <= maxLines) return;
  lines.resize(maxLines);
  std::string& lastLine = lines.back();
  const auto isTooWide = [&] {
    return fonts::textWidth(fontFile_, fontSizeInPixels, lastLine + "…") > boxSize_.width * pixelsPerPoint;
  };
  while (!lastLine.empty() && isTooWide()) lastLine = utf8::truncated(lastLine, lastLine.size() - 1);
  lastLine += "…";
}

void Label::renderText() {
  constexpr float maxSide = Pixels::maxSide;
  const Size boxSizeInPixels = boxSize_ * pixelsPerPoint;
  float fontSizeInPixels = fontSize_ * pixelsPerPoint;
  std::vector<std::string> lines = wrapText(fontSizeInPixels);
  const auto textHeight = [&] { return lines.size() * fonts::lineHeight(fontFile_, fontSizeInPixels); };
  if (isTextFittedToBox_) {
    while (textHeight() > boxSizeInPixels.height && fontSizeInPixels > minReadableSize * pixelsPerPoint)
      lines = wrapText(--fontSizeInPixels);
    cutToBox(lines, fontSizeInPixels);
  }
  Size sizeInPixels{boxSizeInPixels.width, std::max(boxSizeInPixels.height, textHeight())};
  if (boxSizeInPixels.width <= 0)
    for (const std::string& line : lines)
      sizeInPixels.width = std::max(sizeInPixels.width, fonts::textWidth(fontFile_, fontSizeInPixels, line));
  sizeInPixels = {std::min(sizeInPixels.width, maxSide), std::min(sizeInPixels.height, maxSide)};
  const bool isEmpty = text_.empty() || sizeInPixels.width <= 0 || sizeInPixels.height <= 0;
  if (isEmpty) {
    setTexture(nullptr);
    return setSize(sizeInPixels / pixelsPerPoint);
  }
  setTexture(new Texture(static_cast<int>(std::ceil(sizeInPixels.width)),
                         static_cast<int>(std::ceil(sizeInPixels.height)),
                         [=, font = fontFile_, align = align_, lines = std::move(lines)] {
                           return fonts::drawText(font, fontSizeInPixels, lines, align, sizeInPixels);
                         }));
}

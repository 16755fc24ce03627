#include "runtime/ui/Text.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Layout.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"

COMPONENT(Text)

std::string (*Text::findString)(int id) = nullptr;

void Text::OnCreated() {
    if (string && findString) text = findString(string);
}

void Text::Changed() {
    ChangedLayout();
    Redraw();
}

void Text::SetText(std::string_view value) {
    if (text == value) return;
    text = value;
    Changed();
}

void Text::SetFont(std::string_view name) {
    if (font == name) return;
    font = name;
    Changed();
}

void Text::SetFontSize(float value) {
    if (fontSize == value) return;
    fontSize = value;
    Changed();
}

// A text on something that is shown enlarged, such as a card, has larger letters drawn for it. In steps, so that one on
// its way to a size doesn't have all sizes drawn.
static float MagnificationOf(const SceneObject& text) {
    constexpr float step = 0.25f, most = 3;
    float scale = 1;
    for (const SceneObject* at = &text; at && at->rect(); at = at->parent()) scale *= std::max(at->Scale().y, 1.0f);
    return std::min(std::round(scale / step) * step, most);
}

void Text::Prepare() const {
    request.text = text;
    request.font = Font::Find(font);
    request.size = fontSize;
    request.pixelsPerUnit = Screen::scale() * MagnificationOf(object());
    request.color = color;
    request.gradientTop = request.gradientBottom = Color::White();
    request.outlineColor = outline;
    request.outlineWidth = outlineWidth;
    request.shadowColor = shadow;
    request.shadowOffset = {0, -shadowDrop};
    request.shadowSoft = shadowSoft;
    request.align = align;
    request.fit = fit;
    request.smallestSize = smallestSize;
    request.lineSpacing = lineSpacing;
    request.letterSpacing = letterSpacing;
    request.wraps = wraps;
    request.capitals = capitals;
    request.tags = tags;
    for (const GraphicEffect* effect : effects) effect->Apply(request);
    layout.Set(request);
}

float Text::Preferred(int axis) const {
    Prepare();
    if (axis == 0) return layout.PreferredWidth();
    return layout.PreferredHeight(wraps ? Layout::Length(rect(), 0) : 1e6f);
}

TextLayout& Text::Shown() {
    Prepare();
    layout.Place(rect().MeasuredSize());
    return layout;
}

void Text::Build(DrawPiece& piece) {
    // The layout counts from the lower left corner, graphics from the pivot; whole pixels keep the letters sharp.
    float pixels = Screen::scale();
    Shown().Draw(piece, glm::floor(rect().LocalBox().min * pixels + 0.5f) / pixels);
}

#pragma once
#include "runtime/text/TextLayout.h"
#include "runtime/ui/Graphic.h"
#include "runtime/ui/ShowsText.h"

// Written words on the interface.
class Text : public Graphic, public ShowsText {
public:
    const std::string& GetText() const { return text; }
    void SetText(std::string_view value);
    void SetFont(std::string_view name);
    void SetFontSize(float value);
    // The layout as it stands on the screen, for a caret or a link.
    TextLayout& Shown();

    float Preferred(int axis) const override;
    bool givesWay() const override { return fit != TextFit::Spill; }
    bool snapsToPixels() const override { return true; }
    void Resized() override { Redraw(); }
    std::string ShownText() const override { return text; }

    // Gives the text for a number: templates write string="900958". The game sets it.
    static std::string (*findString)(int id);

protected:
    void OnCreated() override;
    void Build(DrawPiece& piece) override;
    bool Shows(const GraphicEffect& effect) const override { return effect.Apply(request); }

private:
    void Prepare() const;
    void Changed();

    std::string text, font = "Lato";
    int string = 0;
    float fontSize = 16, lineSpacing = 1, letterSpacing = 0, smallestSize = 12;
    TextAlign align = TextAlign::Left;
    TextFit fit = TextFit::Spill;
    bool wraps = false, capitals = false, tags = true;
    Color outline = Color::Clear(), shadow = Color::Clear();
    float outlineWidth = 0, shadowDrop = 2, shadowSoft = 0;
    mutable TextLayout layout;
    mutable TextRequest request;

    FIELDS(Graphic, text, font, string, fontSize, lineSpacing, letterSpacing, smallestSize, align, fit, wraps, capitals,
           tags, outline, shadow, outlineWidth, shadowDrop, shadowSoft)
};

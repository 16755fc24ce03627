#pragma once
#include "runtime/draw/DrawList.h"
#include "runtime/ui/LayoutPart.h"

class GraphicEffect;
class Material;
struct TextRequest;

// What can be seen on the interface. It says what it looks like once, and again when it changed.
class Graphic : public LayoutPart {
public:
    Color GetColor() const { return color; }
    void SetColor(Color value);
    Shared<Material> GetMaterial() const { return material; }
    void SetMaterial(Shared<Material> value);

    bool receivesTouches = true;

    void Redraw();  // it changed: ask again how it looks
    virtual void Resized() { Redraw(); }
    // Written letters stay sharp on whole pixels.
    virtual bool snapsToPixels() const { return false; }
    virtual bool isHit(Vec2 local) const { return true; }
    const DrawPiece& Piece();

protected:
    // In units of the interface, around the pivot: see LayoutRect::LocalBox.
    virtual void Build(DrawPiece& piece) {}
    // It shows that effect by itself: a text has outlines of its own.
    virtual bool Shows(const GraphicEffect& effect) const { return false; }
    void OnShown() override;
    void OnHidden() override;

    Color color;
    Shared<Material> material;

    std::vector<GraphicEffect*> effects;

private:
    friend class GraphicEffect;
    friend class Screen;
    DrawPiece piece;
    Box reach;  // of what it draws
    bool isStale = true;

    FIELDS(LayoutPart, color, receivesTouches)
};

// Changes how the graphic of its object looks: a shadow, an outline, a gradient.
class GraphicEffect : public Component {
public:
    virtual void Apply(DrawPiece& piece, const Box& box) {}
    // To written words; false when a text takes it as any other graphic does.
    virtual bool Apply(TextRequest& request) const { return false; }

protected:
    void Changed();
    void OnShown() override;
    void OnHidden() override;

    FIELDS(Component)
};

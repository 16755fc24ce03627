/*
 * Lays out the canvases and turns them into one draw list, together with a list of touch targets
 * in the same order. Changed merely marks the result as stale; the work waits for the next Update.
 * At calls Update itself, so touches are tested against the current layout. The state is shared by
 * the whole program, as the methods are static.
 */
#include "runtime/ui/Screen.h"

#include "runtime/object/SceneObject.h"
#include "runtime/text/GlyphCache.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Graphic.h"
#include "runtime/ui/Layout.h"
#include "runtime/ui/LayoutRect.h"

// Handed down by value: what a group or mask changes holds for its own branch and not for its
// siblings.
struct Screen::Look {
    DrawList& onto;
    Box clip;
    float alpha = 1;
    bool blocksTouches = true;
};

namespace {
struct Target {
    // A reference, as the graphic may go before the next touch; At skips empty ones.
    Ref<Graphic> graphic;
    Box clip;
};

IntPair pixels{1280, 720};
std::vector<Canvas*> canvases;
DrawList drawList;
std::vector<Target> targets;  // in drawing order
std::vector<LayoutRect*> layers;
bool isStale = true;
uint32_t listRevision = 0;

// Letters are drawn for the size they are seen in.
void DrawLettersAnew() {
    for (Canvas* canvas : canvases)
        for (auto& graphic : canvas->object().GetAllBelow<Graphic>()) graphic->Resized();
}

bool isInside(const Box& clip, const Box& reach, const Affine& place) {
    Vec2 half = reach.size() * 0.5f, center = place(reach.center());
    // The upright box around the turned one. A box of 100×40 turned by 90 degrees has half sizes
    // of 50 and 20, and reaches 20 sideways and 50 upwards.
    Vec2 far = glm::abs(place.x) * half.x + glm::abs(place.y) * half.y;
    return !clip.inside({center - far, center + far}).empty();
}
}  // namespace

void Screen::Resize(IntPair size) {
    // An empty window keeps the last size, so scale never becomes 0 and FitRoot can divide by it.
    if (size == pixels || size.x <= 0 || size.y <= 0) return;
    pixels = size;
    DrawLettersAnew();
    Changed();
}

IntPair Screen::size() { return pixels; }
// The tighter side decides. A window of 1600×720 gives min(1.25, 1) = 1, and its root becomes 1600
// units wide.
float Screen::scale() { return std::min(float(pixels.x) / designSize.x, float(pixels.y) / designSize.y); }
void Screen::Changed() { isStale = true; }
uint32_t Screen::revision() { return listRevision; }

void Screen::AddCanvas(Canvas& canvas) {
    canvases.push_back(&canvas);
    Changed();
}

void Screen::RemoveCanvas(Canvas& canvas) {
    std::erase(canvases, &canvas);
    Changed();
}

// A root canvas fills the window. Its pivot is the lower left corner, so that positions are screen pixels.
void Screen::FitRoot(LayoutRect& root) {
    bool isOnWindow = root.canvas->isOnWindow();
    float unit = isOnWindow ? scale() : 1;
    Vec2 units = isOnWindow ? Vec2(pixels) / unit : root.canvas->ownSize();
    Affine toPixels{{unit, 0}, {0, unit}, {0, 0}};
    // A root that already fits is left alone, so it isn't marked as moved on each layout.
    if (root.size == units && root.world == toPixels && root.pivot == Vec2(0)) return;
    root.SetAnchors({0, 0}, {0, 0});
    root.SetPivot({0, 0});
    root.SetPosition({0, 0});
    root.SetSize(units);
    root.world = toPixels;
    root.moved = true;
}

const DrawList& Screen::Update() {
    if (!isStale) return drawList;
    if (GlyphCache::Instance().Trim()) DrawLettersAnew();
    // What a graphic or group does during the layout may ask for another one.
    for (int round = 0; round < 3 && isStale; ++round) {
        // Cleared before the work, so that a Changed during it starts another round, three at
        // most.
        isStale = false;
        // An index stays valid if a canvas is added meanwhile, where an iterator might not.
        for (size_t i = 0; i < canvases.size(); ++i) {
            LayoutRect& rect = *canvases[i]->object().rect();
            if (rect.Above()) continue;
            FitRoot(rect);
            Layout::Update(rect);
        }
    }
    drawList.Clear();
    targets.clear();
    // Canvases with an order of their own come by that order, the others where they stand in the tree.
    layers.clear();
    auto isBelow = [](LayoutRect* a, LayoutRect* b) { return a->canvas->sortingOrder < b->canvas->sortingOrder; };
    for (Canvas* canvas : canvases) {
        LayoutRect* rect = canvas->object().rect();
        // upper_bound puts equal orders behind those already there: canvases with orders 0, 5, 0
        // come as first, third, second.
        if (canvas->isOnWindow() && (!rect->Above() || canvas->ownSorting))
            layers.insert(std::upper_bound(layers.begin(), layers.end(), rect, isBelow), rect);
    }
    for (LayoutRect* rect : layers) {
        Look look{drawList, {Vec2(0), Vec2(pixels)}};
        // A nested canvas with its own order is drawn apart from its parents, so what they would
        // have handed down is gathered here.
        for (LayoutRect* above = rect->Above(); above; above = above->Above()) {
            if (above->group) {
                look.alpha *= above->group->Alpha();
                look.blocksTouches &= above->group->blocksTouches;
            }
            if (above->mask) look.clip = look.clip.inside(above->WorldBox());
        }
        Draw(*rect, look, true);
    }
    isStale = false;
    ++listRevision;
    return drawList;
}

// With blocksTouches off, this drawing adds no targets and leaves those of the window as they are.
void Screen::List(const Canvas& canvas, DrawList& onto) {
    onto.Clear();
    Draw(*canvas.object().rect(), {.onto = onto, .clip = {Vec2(0), canvas.ownSize()}, .blocksTouches = false}, true);
}

void Screen::Draw(LayoutRect& rect, Look look, bool isLayer) {
    if (rect.canvas && !isLayer && rect.canvas->ownSorting) return;  // its turn comes by its order
    if (rect.group) {
        look.alpha *= rect.group->Alpha();
        look.blocksTouches &= rect.group->blocksTouches;
    }
    if (rect.mask) {
        Box box = rect.WorldBox();
        // Whole pixels give the mask sharp borders: 10.4 becomes 10, and 10.6 becomes 11.
        look.clip = look.clip.inside({glm::floor(box.min + 0.5f), glm::floor(box.max + 0.5f)});
    }
    if (look.clip.empty()) return;
    if (Graphic* graphic = rect.graphic) {
        Affine place = rect.world;
        // Only where the x axis is level; a tilted graphic keeps its exact place.
        if (graphic->snapsToPixels() && place.x.y == 0) place.at = glm::floor(place.at + 0.5f);
        const DrawPiece& piece = graphic->Piece();
        if (isInside(look.clip, graphic->reach, place))
            look.onto.Add(piece, place, look.clip, look.alpha, graphic->material.get());
        // Alpha plays no part here: a graphic faded to 0 still takes touches unless a group above
        // it lets them through.
        if (graphic->receivesTouches && look.blocksTouches) targets.push_back({graphic, look.clip});
    }
    // Children follow their parent, so they lie on top of it and come later among the targets.
    for (auto& child : rect.object().children())
        if (child->isShown() && child->rect()) Draw(*child->rect(), look, false);
}

Ref<SceneObject> Screen::At(Vec2 point) {
    Update();
    // Backwards, as what was drawn last is on top. A miss goes on to the target beneath.
    for (size_t i = targets.size(); i-- > 0;) {
        auto& [graphic, clip] = targets[i];
        if (!graphic || !clip.contains(point)) continue;
        Vec2 local = graphic->rect().ToLocal(point);
        if (graphic->rect().LocalBox().contains(local) && graphic->isHit(local)) return &graphic->object();
    }
    return {};
}

bool Screen::isWithinReach(const SceneObject& object) {
    if (!object.rect()) return false;
    // Climbs from what was hit: a label inside a button counts for the button, while something
    // else lying over its middle doesn't.
    for (Ref<SceneObject> at = At(object.rect()->WorldBox().center()); at; at = at->parent())
        if (at == &object) return true;
    return false;
}

bool Screen::isInteractable(const SceneObject& object) {
    // One group that is off is enough; a group further in can't switch its controls on again.
    for (const SceneObject* at = &object; at; at = at->parent())
        if (at->rect() && at->rect()->group && !at->rect()->group->interactable) return false;
    return true;
}

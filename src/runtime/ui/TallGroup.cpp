/*
 * Rewrites the vertical anchors and offsets of its children once, when it is created; from then on
 * the anchors follow the parent's height. At the drawn height Grow and Move both leave a child's
 * edges where they were, apart from rounding. Children whose lower and upper anchors differ are
 * left alone.
 */
#include "runtime/ui/TallGroup.h"

#include "runtime/object/Reflect.h"
#include "runtime/object/SceneObject.h"
#include "runtime/ui/LayoutRect.h"

COMPONENT(TallGroup)

namespace {
// Where a child's lower and upper edge are in a parent of that height.
Vec2 Edges(const LayoutRect& child, float height) {
    return Vec2(child.OffsetMin().y, child.OffsetMax().y) + Vec2(child.AnchorMin().y, child.AnchorMax().y) * height;
}

void Hang(LayoutRect& child, Vec2 anchors, Vec2 offsets) {
    const Vec2 min{child.OffsetMin().x, offsets.x}, max{child.OffsetMax().x, offsets.y};
    child.SetAnchors({child.AnchorMin().x, anchors.x}, {child.AnchorMax().x, anchors.y});
    child.SetOffsets(min, max);
}
}  // namespace

void TallGroup::OnCreated() {
    for (auto& child : object().children()) {
        LayoutRect* rect = child->rect();
        if (!rect || rect->AnchorMin().y != rect->AnchorMax().y) continue;
        keepsSizes ? Move(*rect) : Grow(*rect);
    }
}

void TallGroup::Grow(LayoutRect& child) const {
    const Vec2 parts = (Edges(child, drawn) + Vec2(0, gap)) / (drawn + gap);
    // With 612 and 16, a child from 0 to 298 gets anchors 0 and 0.5 and offsets 0 and -8. One that
    // begins at 314 gets 0.5 and 8 there, so 16 stay between them at any height.
    Hang(child, parts, parts * gap - Vec2(0, gap));
}

void TallGroup::Move(LayoutRect& child) const {
    const Vec2 edges = Edges(child, drawn);
    const float middle = (edges.x + edges.y) / 2;
    // A middle at 306 gives 0.5; one at 40 or less gives 0 and keeps its distance to the bottom.
    const float part = std::clamp((middle - edge) / (drawn - 2 * edge), 0.0f, 1.0f);
    Hang(child, Vec2(part), edges - part * drawn);
}

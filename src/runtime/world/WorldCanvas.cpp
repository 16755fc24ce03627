#include "runtime/world/WorldCanvas.h"

#include <cstring>

#include "runtime/draw/Material.h"
#include "runtime/draw/RenderTexture.h"
#include "runtime/draw/Renderer.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Screen.h"
#include "runtime/world/MeshRenderer.h"

COMPONENT(WorldCanvas)

namespace {
constexpr std::string_view shownTexture = "_MainTex";

bool AreAlike(const DrawList& a, const DrawList& b) {
    return std::ranges::equal(a.batches, b.batches, {}, &DrawList::Batch::textures, &DrawList::Batch::textures) &&
           std::ranges::equal(a.vertices, b.vertices, [](auto& x, auto& y) { return !std::memcmp(&x, &y, sizeof x); });
}

// As those of a video have from frame to frame.
bool HasChangedTextures(const DrawList& list) {
    for (const DrawList::Batch& batch : list.batches)
        for (uint32_t i = 0; i < batch.textureCount; ++i)
            if (batch.textures[i] && batch.textures[i]->changedTop != batch.textures[i]->changedBottom) return true;
    return false;
}
}  // namespace

void WorldCanvas::OnShown() {
    WorldPart::OnShown();
    auto found = object().parent() ? object().parent()->FindBelow(surface) : nullptr;
    mesh = found ? found->Get<MeshRenderer>() : nullptr;
}

void WorldCanvas::OnHidden() {
    WorldPart::OnHidden();
    if (mesh && picture) mesh->Materials()[0]->SetTexture(shownTexture, std::exchange(former, {}));
    picture = {};
}

void WorldCanvas::Paint(Renderer& renderer) {
    auto canvas = object().Get<Canvas>();
    if (!canvas || !mesh || mesh->SharedMaterials().empty() || !mesh->isVisible()) return;
    if (!LooksDifferent(*canvas) && picture) return;
    if (!picture) {
        picture = MakeShared<RenderTexture>(surface, IntPair(canvas->ownSize()));
        picture->mipmaps = true;
        former = mesh->Materials()[0]->GetTexture(shownTexture);
        mesh->Materials()[0]->SetTexture(shownTexture, picture);
    }
    renderer.Paint(*picture, list);
    painted = list;
    ++paints;
}

bool WorldCanvas::LooksDifferent(const Canvas& canvas) {
    Screen::Update();
    if (listedRevision != Screen::revision()) {
        listedRevision = Screen::revision();
        Screen::List(canvas, list);
        if (!AreAlike(list, painted)) return true;
    }
    return HasChangedTextures(list);
}

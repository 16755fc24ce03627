#pragma once
#include "runtime/draw/DrawList.h"
#include "runtime/world/WorldPart.h"

class Canvas;
class MeshRenderer;
class RenderTexture;
class Texture;

// Shows the canvas of its object, which has `pixels` of its own, on a mesh in the world. It paints only while a camera
// looks that way, and only when the canvas looks different. While it is hidden the mesh shows what it showed before.
class WorldCanvas : public WorldPart {
public:
    std::string surface;  // the name of the mesh's object, somewhere below this one's parent

    void Paint(Renderer& renderer) override;
    int paintCount() const { return paints; }

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    bool LooksDifferent(const Canvas& canvas);

    Ref<MeshRenderer> mesh;
    Shared<RenderTexture> picture;
    Shared<Texture> former;
    DrawList list, painted;
    uint32_t listedRevision = 0;
    int paints = 0;

    FIELDS(WorldPart, surface)
};

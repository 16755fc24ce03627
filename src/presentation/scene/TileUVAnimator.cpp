#include "runtime/base/Clock.h"
#include "runtime/draw/Material.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/MeshRenderer.h"

// Plays a sheet of pictures on a mesh, row by row, while somebody looks its way.
class TileUVAnimator : public Component {
public:
    int tile_x = 1, tile_y = 1;  // columns and rows
    float fps = 10;

protected:
    void OnStarted() override {
        render = object().Get<MeshRenderer>();
        if (render && !render->Materials().empty()) mtrl = render->Materials()[0];
        if (mtrl) texScale_dst = mtrl->GetTextureScale("_MainTex");
    }
    void OnFrame() override {
        if (!mtrl || !render->isVisible()) return;
        int frame = int(Clock::SinceScene() * fps) % std::max(tile_x * tile_y, 1);
        if (currIndex == frame) return;
        currIndex = frame;
        mtrl->SetTextureOffset("_MainTex", tile_x == 1 ? LineOffset(frame) : TileOffset(frame));
    }

private:
    Vec2 LineOffset(int frame) const { return {1, 1 - float(frame) / float(tile_y)}; }
    Vec2 TileOffset(int frame) const {
        return {texScale_dst.x * float(frame % tile_x), 1 - texScale_dst.y * float(frame / tile_x)};
    }

    Ref<MeshRenderer> render;
    Shared<Material> mtrl;
    Vec2 texScale_dst{1};
    int currIndex = -1;

    FIELDS(Component, tile_x, tile_y, fps)
};

COMPONENT(TileUVAnimator)

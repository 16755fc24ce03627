#include "runtime/base/Clock.h"
#include "runtime/draw/Material.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/MeshRenderer.h"

// Scrolls the texture of a mesh along one axis, as fast in a fast game as in a slow one.
class UVanimator : public Component {
public:
    float speed = 0;  // textures a second
    int dir = 0;      // 0 along x, 1 along y

protected:
    void OnStarted() override {
        auto render = object().Get<MeshRenderer>();
        if (!render || render->Materials().empty()) return;
        mtrl = render->Materials()[0];
        if (mtrl) offset = mtrl->GetTextureOffset("_MainTex");
    }
    void OnLateFrame() override {
        if (dir != 0 && dir != 1) return;
        if (Clock::TimeScale() > 0) {
            offset[dir] += Clock::Delta() / Clock::TimeScale() * speed;
            if (mtrl) mtrl->SetTextureOffset("_MainTex", offset);
        }
        if (offset[dir] > 1) offset[dir] = 0;
    }

private:
    Shared<Material> mtrl;
    Vec2 offset{0};

    FIELDS(Component, speed, dir)
};

COMPONENT(UVanimator)

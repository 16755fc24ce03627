#include "runtime/base/Clock.h"
#include "runtime/draw/Material.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Graphic.h"

// Scrolls the texture of a graphic's material on and on.
class ScrollingUV : public Component {
public:
    Vec2 offset{0};              // where it begins
    Vec2 uvAnimationRate{1, 0};  // a second
    Vec4 mTiling{1};

    void ResetData() {
        mUVOffset = offset;
        UpdateMaterial();
    }

protected:
    void OnCreated() override {
        if (!graphic) graphic = object().Get<Graphic>();
        if (graphic) mtrl = graphic->GetMaterial();
        ResetData();
    }
    void OnLateFrame() override {
        mUVOffset += uvAnimationRate * Clock::Delta();
        UpdateMaterial();
    }
    void OnHidden() override { ResetData(); }

private:
    void UpdateMaterial() {
        if (!mtrl) return;
        mtrl->SetFloat("_TexScrollX", mUVOffset.x);
        mtrl->SetFloat("_TexScrollY", mUVOffset.y);
        mtrl->SetVector("_Tiling", mTiling);
    }

    Ref<Graphic> graphic;
    Shared<Material> mtrl;
    Vec2 mUVOffset{0};

    FIELDS(Component, graphic, offset, uvAnimationRate, mTiling)
};

COMPONENT(ScrollingUV)

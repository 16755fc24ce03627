#pragma once
#include "presentation/graphics/IActive.h"
#include "presentation/graphics/environment/DataLerp.h"

namespace Graphics {

struct ShadowData : EnvKey {
    Color color = Color::Clear();  // white leaves no shadow

    template <class F>
    static void Each(F visit) {
        visit(&ShadowData::color);
    }
};

// A shadow that is a mesh of its own, as those of the players. It takes the colour that shadows have now, and fades in
// and out of white.
class ShadowObject : public IActive {
public:
    static inline ShadowData tblData;  // of all shadows

    // Its material is its own, or the one that others show too.
    ShadowObject(Ref<SceneObject> go, bool sharedMtrl);

    bool isValid() const { return go && mtrl; }
    bool GetActive() const override { return go && go->Active(); }
    void SetActive(bool value, float chgTime) override;
    void SetShadow(float chgTime);  // the colour of shadows changed
    void Refresh(float deltaTime);  // by the shadow setter

private:
    void FadeTo(const Color& color, float chgTime);

    Ref<SceneObject> go;
    Shared<Material> mtrl;
    bool active;
    DataLerp<ShadowData> lerp;
};

}  // namespace Graphics

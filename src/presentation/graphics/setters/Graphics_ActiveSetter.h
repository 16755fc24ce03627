#pragma once
#include "presentation/graphics/IActive.h"
#include "presentation/graphics/environment/DataTable.h"
#include "presentation/graphics/environment/EnvSetter.h"
#include "runtime/base/Enum.h"

namespace Graphics {
class ShadowObject;

struct Active : EnvKey {
    bool inactive = false;

    template <class F>
    static void Each(F visit) {
        visit(&Active::inactive);
    }
};
}  // namespace Graphics

// Switches its object, a shadow, or the shadows that fall on it: table="weather 2: off, on".
class Graphics_ActiveSetter : public Graphics::EnvSetter {
public:
    NESTED_ENUM(ActiveType, None, Shadow, ReceiveShadows)

    Graphics::DataTable<Graphics::Active> table;

    void Setting(int key) override { Setting(key, 0, 0); }
    void Setting(int key, float lerp, float changeTime) override;
    void Changing(float deltaTime) override;
    void OnChangeActiveObject(ActiveType type, bool force);
    void SET(const Graphics::Active& data) { ActObject().SetActive(!data.inactive, 0); }
    void GET(Graphics::Active& data) { data.inactive = !ActObject().GetActive(); }

protected:
    void OnCreated() override { ActObject(); }

private:
    Graphics::IActive& ActObject();  // made when it is first needed

    ActiveType actType = ActiveType::None;
    Shared<Graphics::IActive> actObject;

    FIELDS(Graphics::EnvSetter, table, actType)
};

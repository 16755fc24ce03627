#include "presentation/graphics/Graphics.h"
#include "presentation/graphics/ValueSetter.h"
#include "runtime/base/Log.h"
#include "runtime/draw/Material.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/MeshRenderer.h"

namespace Graphics {
struct LightMap : EnvKey {
    float blend = 0;

    template <class F>
    static void Each(F visit) {
        visit(&LightMap::blend);
    }
};
}  // namespace Graphics

// How much of the baked light falls on its object's mesh: that of the floodlights, at night.
class Graphics_LightMapSetter : public Graphics::ValueSetter<Graphics::LightMap> {
public:
    bool SET(const Graphics::LightMap& data) override {
        if (mtrls.empty() && !Find()) return false;
        for (auto& material : mtrls)
            if (material) material->SetFloat("_LTBlend", data.blend);
        return true;
    }
    bool GET(Graphics::LightMap& data) override {
        if (mtrls.empty() && !Find()) return false;
        auto first = std::find_if(mtrls.begin(), mtrls.end(), [](auto& material) { return bool(material); });
        if (first == mtrls.end()) return false;
        data.blend = (*first)->GetFloat("_LTBlend");
        return true;
    }

protected:
    void OnStarted() override { Find(); }

private:
    bool Find() {
        if (auto renderer = object().Get<MeshRenderer>()) mtrls = renderer->Materials();
        if (mtrls.empty())
            Log::Error(Format("{0} LightMapSetter : Material find failed! : {1}", Graphics::tag, object().name));
        return !mtrls.empty();
    }

    std::vector<Shared<Material>> mtrls;

    FIELDS(Graphics::EnvSetter, table)
};

COMPONENT(Graphics_LightMapSetter)

#include "presentation/graphics/Graphics.h"
#include "presentation/graphics/ValueSetter.h"
#include "runtime/base/Log.h"
#include "runtime/draw/Material.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/MeshRenderer.h"

namespace Graphics {
struct Emission : EnvKey {
    float intensity = 0;
    float useColor = 0;  // how much the two colours count
    Color color1 = Color::Clear(), color2 = Color::Clear();

    template <class F>
    static void Each(F visit) {
        visit(&Emission::intensity), visit(&Emission::useColor), visit(&Emission::color1), visit(&Emission::color2);
    }
};
}  // namespace Graphics

// How bright a material of its object's mesh shines by itself: the first one that has `mtrl` in its name.
class Graphics_EmissionSetter : public Graphics::ValueSetter<Graphics::Emission> {
public:
    std::string mtrl;

    bool SET(const Graphics::Emission& data) override {
        if (!material && !Find()) return false;
        material->SetFloat("_VarCont2", data.intensity);
        material->SetFloat("_SubCont1", data.useColor);
        material->SetColor("_VarCol2", data.color1);
        material->SetColor("_VarCol1", data.color2);
        return true;
    }
    bool GET(Graphics::Emission& data) override {
        if (!material && !Find()) return false;
        data.intensity = material->GetFloat("_VarCont2");
        data.useColor = material->GetFloat("_SubCont1");
        data.color1 = material->GetColor("_VarCol2");
        data.color2 = material->GetColor("_VarCol1");
        return true;
    }

protected:
    void OnStarted() override { Find(); }

private:
    bool Find() {
        material = nullptr;
        if (auto renderer = object().Get<MeshRenderer>())
            for (auto& own : renderer->Materials())
                if (own && !material && own->name.find(mtrl) != std::string::npos) material = own;
        if (!material)
            Log::Error(
                Format("{0} EmissionSetter : Material find failed! : {1}, {2}", Graphics::tag, mtrl, object().name));
        return bool(material);
    }

    Shared<Material> material;

    FIELDS(Graphics::EnvSetter, table, mtrl)
};

COMPONENT(Graphics_EmissionSetter)

#include "presentation/graphics/ValueSetter.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/Texture.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/World.h"

namespace Graphics {
struct SkyBox : EnvKey {
    Shared<Texture> cubemap;  // a panorama
    Color tintColor = Color::Clear();
    float force = 0;     // how fast the sky turns, in degrees a second
    float rotation = 0;  // of a sky that stands still, in degrees

    template <class F>
    static void Each(F visit) {
        visit(&SkyBox::cubemap), visit(&SkyBox::tintColor), visit(&SkyBox::force), visit(&SkyBox::rotation);
    }
};
}  // namespace Graphics

// The sky of the scene: its picture, its colour and how it turns. A new picture appears through the old one.
class Graphics_SkyBoxSetter : public Graphics::ValueSetter<Graphics::SkyBox> {
public:
    std::string skybox;  // the shader of its sky; empty: the scene has one

    bool SET(const Graphics::SkyBox& data) override { return Show(data) && ShowPictures(data.cubemap, nullptr, 0); }
    bool GET(Graphics::SkyBox& data) override {
        if (!World::sky) return false;
        angle = World::sky->GetFloat("_Rotation");
        data.force = speed;
        data.rotation = angle;
        data.tintColor = World::sky->GetColor("_Tint");
        data.cubemap = World::sky->GetTexture("_Tex");
        return true;
    }

    void Changing(float deltaTime) override {
        if (dataLerp.isActive()) {
            dataLerp.Update(deltaTime, tmpData);
            if (Show(tmpData)) World::sky->SetFloat("_Blend", cubeBlend ? dataLerp.lerp() : 0);
        }
        if (!isTurning() || !World::sky) return;
        Turn(angle + speed * deltaTime);
    }

protected:
    void OnCreated() override {
        Shared<Material> pattern = skybox.empty() ? World::sky : Material::Create(skybox);
        if (pattern) World::sky = own = pattern->Copy();
    }
    void OnRemoved() override {
        if (own && World::sky == own) World::sky = nullptr;
    }

    bool Fade(float changeTime) override {
        if (!ValueSetter::Fade(changeTime)) return false;
        cubeBlend = setData.cubemap != getData.cubemap;
        return ShowPictures(setData.cubemap, cubeBlend ? getData.cubemap : nullptr, cubeBlend ? 1 : 0);
    }

private:
    static bool isTurning() { return std::abs(speed) >= 0.00001f; }

    static void Turn(float degrees) {
        angle = degrees > 360 ? degrees - 360 : degrees < -360 ? degrees + 360 : degrees;
        World::sky->SetFloat("_Rotation", angle);
    }

    bool Show(const Graphics::SkyBox& data) {
        if (!World::sky) return false;
        speed = data.force;
        if (!isTurning()) Turn(data.rotation);
        World::sky->SetColor("_Tint", data.tintColor);
        return true;
    }

    bool ShowPictures(const Shared<Texture>& now, const Shared<Texture>& before, float blend) {
        World::sky->SetTexture("_Tex", now);
        World::sky->SetTexture("_SubTex1", before);
        World::sky->SetFloat("_Blend", blend);
        return true;
    }

    // The sky goes on turning from one scene to the next.
    static inline float speed = 0, angle = 0;
    Shared<Material> own;
    bool cubeBlend = false;

    FIELDS(Graphics::EnvSetter, table, skybox)
};

COMPONENT(Graphics_SkyBoxSetter)

#include "runtime/world/World.h"

#include "runtime/draw/Material.h"
#include "runtime/draw/RenderTexture.h"
#include "runtime/draw/Renderer.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/SceneObject.h"
#include "runtime/ui/Screen.h"
#include "runtime/world/Camera.h"
#include "runtime/world/PostVolume.h"
#include "runtime/world/WorldPart.h"

COMPONENT(WorldPart)

Color World::ambient = RenderScene().ambient;
Shared<Material> World::sky;
RenderScene::Fog World::fog;
std::vector<Lightmap> World::lightmaps;
Box World::bakedArea = RenderScene().bakedArea;
RenderScene::LightProbes World::lightProbes;
std::vector<WorldPart*> World::parts;
std::vector<Camera*> World::cameras;
RenderScene World::scene;
Ref<SceneObject> World::stillBehind;

void WorldPart::OnShown() { World::parts.push_back(this); }
void WorldPart::OnHidden() { std::erase(World::parts, this); }
uint32_t WorldPart::layers() const { return 1u << (object().layer & 31); }

void World::Gather() {
    scene.Clear();
    scene.ambient = ambient;
    scene.probes = lightProbes;
    scene.bakedArea = bakedArea;
    scene.sky = sky.get();
    scene.fog = fog;
    scene.sun.light = Color::Hex(0);
    scene.sun.shadow = 0;  // until a part of the world is the sun
    for (WorldPart* part : parts) part->AddTo(scene);
}

void World::StandStill(SceneObject& behind) { stillBehind = &behind; }
bool World::isStill() { return stillBehind && stillBehind->isShown(); }

bool World::Sees(Vec3 center, float radius, uint32_t layers) {
    return std::any_of(cameras.begin(), cameras.end(), [&](const Camera* camera) {
        Vec2 size = camera->target ? camera->target->size() : Screen::size();
        return uint32_t(camera->layers) & layers &&
               ReachesBox(camera->ToView().ToScreen(size.x / size.y), center, radius);
    });
}

void World::Draw(Renderer& renderer, IntPair size) {
    if (!cameras.empty()) {
        for (WorldPart* part : parts) part->Paint(renderer);
        Gather();
    }
    for (Camera* camera : cameras) {
        if (!camera->target) continue;
        renderer.Begin(*camera->target);
        renderer.Draw(scene, camera->ToView());
    }
    renderer.Begin(size);
    for (Camera* camera : cameras)
        if (!camera->target) renderer.Draw(scene, camera->ToView());
}

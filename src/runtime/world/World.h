#pragma once
#include "runtime/draw/RenderScene.h"
#include "runtime/object/Ref.h"

class Camera;
class Renderer;
class SceneObject;
class WorldPart;

// The 3D world as a whole: its light from all around, its sky, and the pictures its cameras take of it.
class World {
public:
    static Color ambient;
    static Shared<Material> sky;
    static RenderScene::Fog fog;
    // Light that was baked: a MeshRenderer names its own lightmap by its place in the list.
    static std::vector<Lightmap> lightmaps;
    static Box bakedArea;  // what they show, in x and z
    static RenderScene::LightProbes lightProbes;

    // Cameras with a texture of their own first, then those that fill the window.
    static void Draw(Renderer& renderer, IntPair size);
    static bool isShown() { return !cameras.empty(); }
    // While that box is shown nothing moves behind it: a match is paused.
    static void StandStill(SceneObject& behind);
    static bool isStill();
    static bool Sees(Vec3 center, float radius, uint32_t layers);  // whether a ball may be in some picture

private:
    friend class Camera;
    friend class WorldPart;
    static void Gather();

    static std::vector<WorldPart*> parts;
    static std::vector<Camera*> cameras;  // in drawing order
    static RenderScene scene;
    static Ref<SceneObject> stillBehind;
};

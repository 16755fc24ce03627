#pragma once
#include "runtime/draw/MeshDrawer.h"
#include "runtime/draw/PicturePass.h"
#include "runtime/draw/RenderScene.h"

struct SceneFrame;

// Draws 3D pictures: shadows, solid things, the sky, transparent things, then the effects of the camera.
class ScenePass {
public:
    explicit ScenePass(TextureUnits& textures);
    ~ScenePass();

    // Onto the frame buffer `target`. `flipped`: it is a texture, whose rows start at the top.
    void Draw(const RenderScene& scene, View view, uint32_t target, IntPair size, bool flipped, float sharpness);

    // The picture that was drawn last, once more onto the frame buffer 0.
    void ShowAgain();

private:
    void Share(const SceneFrame& frame);
    void SizeShadows();
    bool DrawShadows(const RenderScene& scene, SceneFrame frame);
    void DrawSky(const Material* sky);

    TextureUnits& textures;
    MeshDrawer drawer;
    MeshDrawer::Pipelines shadows, surfaces;
    Pipeline sky;
    PicturePass picture;
    View shown;  // by the last picture
    IntPair shownAt{0};
    uint32_t shared = 0, shadowFrame = 0, shadowPicture = 0, nothing = 0;
    int shadowSize = 0;
};

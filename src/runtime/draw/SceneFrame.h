#pragma once
#include "runtime/draw/RenderScene.h"

// What all shaders of one 3D picture share. The text and the fields below say the same.
struct SceneFrame {
    static constexpr std::string_view text = R"(
layout(std140) uniform Frame {
    mat4 toScreen;
    mat4 fromScreen;
    mat4 toShadow;
    vec4 eye;         // w: how far the air is clear
    vec4 toSun;       // w: how dark shadows are
    vec4 sunLight;    // w: 1 in a close-up, which has a light at the camera
    vec4 ambient;     // w: how many lamps there are
    vec4 below;       // light from the ground; w: how much is mirrored
    vec4 baked;       // where lightmaps begin in x and z, and one through their size
    vec4 fog;         // w: share lost in a metre
    vec4 lampAt[8];   // w: reach
    vec4 lampWay[8];  // w: cosine of the cone's angle
    vec4 lampLight[8];
};
)";

    Mat4 toScreen, fromScreen, toShadow;
    Vec4 eye, toSun, sunLight, ambient, below, baked, fog;
    Vec4 lampAt[RenderScene::mostLamps], lampWay[RenderScene::mostLamps], lampLight[RenderScene::mostLamps];

    static int ShadowSize();  // of the picture that holds the shadows

    SceneFrame(const RenderScene& scene, const View& view, float aspect);
};

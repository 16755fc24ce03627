#pragma once
#include <optional>

#include "runtime/base/Enum.h"
#include "runtime/draw/RenderScene.h"
#include "runtime/object/Component.h"

class RenderTexture;

// Looks ahead from its object into the 3D world.
class Camera : public Component {
public:
    // What is behind all things: the sky, a colour, or what earlier cameras drew.
    NESTED_ENUM(Background, Sky, Color, Nothing)

    static Ref<Camera> Main();  // the first one that fills the window

    float fieldOfView = 60, nearPlane = 0.3f, farPlane = 1000;
    Background background = Background::Sky;
    ::Color backgroundColor = ::Color::Hex(0x08121B);
    int layers = -1;  // one bit for each layer it sees
    float shadowDistance = 60;
    bool hasEffects = true;  // bloom and depth of field, as the volumes in the scene say
    Shared<RenderTexture> target;

    // Where it draws from, in place of its object: for one that moves in fixed steps.
    struct Pose {
        Vec3 at{0};
        Quat turn{1, 0, 0, 0};
        float fieldOfView = 60;
    };
    std::optional<Pose> shownPose;
    Pose pose() const;  // of its object

    Vec3 forward() const;
    // Between a place in the world and a pixel of the window with the distance ahead in z.
    Vec3 WorldToScreen(Vec3 place) const;
    Vec3 ScreenToWorld(Vec3 pixel) const;
    View ToView() const;

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    int order = 0;  // later ones draw over earlier ones

    FIELDS(Component, fieldOfView, nearPlane, farPlane, background, backgroundColor, layers, shadowDistance, hasEffects,
           order)
};

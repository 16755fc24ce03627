#pragma once
#include <optional>

#include "presentation/camera/CameraFocus.h"
#include "runtime/object/Component.h"
#include "runtime/object/SceneObject.h"

class Camera;
class PostVolume;

// Keeps in focus what a shot of the match camera wants sharp. It lives beside the volume whose depth of field it
// drives.
class DepthOfFieldSetter : public Component {
public:
    // On the first volume in the group; without a camera it is the main one. None when there is no volume.
    static Ref<DepthOfFieldSetter> Setup(Ref<Camera> cam, SceneObject& group);

    void Apply(const std::optional<CameraFocus>& focus, Ref<SceneObject> focused);
    void Adjust();
    bool CheckActive() const;
    float GetFocusDistance() const;  // along the camera's view

protected:
    void OnStarted() override { Adjust(); }
    void OnLateFrame() override;

private:
    Ref<Camera> cam;
    Ref<PostVolume> volume;
    std::optional<CameraFocus> data;
    Ref<SceneObject> target;

    FIELDS(Component)
};

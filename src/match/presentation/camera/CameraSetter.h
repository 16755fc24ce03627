#pragma once
#include <array>
#include <vector>

#include "match/presentation/CameraData.h"
#include "runtime/object/Shared.h"

class AnimationClip;
class Camera;

namespace Match {
// The shots of a match, ready for use.
class CameraSetter {
public:
    struct Shot : CameraData {
        Shared<AnimationClip> clip;
    };

    void LoadCameraData(bool withClips);
    // One of its variants, or none. The views of a watched game close ranks, and the last of them is the end camera.
    const Shot* GetCameraData(CameraType type) const;
    int autoCamCount() const { return int(autoCamTypes.size()); }
    static void ApplyCamera(Camera& camera, const Shot& shot, bool mirror);

private:
    std::array<std::vector<Shot>, +CameraType::Max> camData;
    std::vector<CameraType> autoCamTypes;  // that have rows
};
}  // namespace Match

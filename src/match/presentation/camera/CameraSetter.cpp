#include "match/presentation/camera/CameraSetter.h"

#include "engine/core/Chance.h"
#include "engine/core/EngineTypes.h"
#include "engine/core/Geometry.h"
#include "match/presentation/camera/CameraTables.h"
#include "runtime/asset/Assets.h"
#include "runtime/object/SceneObject.h"
#include "runtime/ui/ClipAnimation.h"
#include "runtime/world/Camera.h"

namespace Match {
namespace {
bool IsAutoPlayView(CameraType type) {
    return type >= CameraType::AutoPlayCamera_01 && type <= CameraType::AutoPlayCamera_End;
}
}  // namespace

void CameraSetter::LoadCameraData(bool withClips) {
    camData = {};
    autoCamTypes.clear();
    for (const CameraData& row : CameraDataTBL::GetDatas()) {
        if (row.type >= CameraType::Max || row.type < CameraType::None) continue;
        Shot& shot = camData[+row.type].emplace_back(Shot{row});
        for (const CameraDOFData& focus : CameraDataDOFTBL::GetDatas(+row.type))
            if (focus.no == row.no) shot.dof = focus.dof;
        if (withClips && row.animationClip != "-")
            shot.clip = Assets::Load<AnimationClip>("animations/Camera/" + row.animationClip);
    }
    for (auto type = CameraType::AutoPlayCamera_01; IsAutoPlayView(type); type = CameraType(+type + 1))
        if (!camData[+type].empty()) autoCamTypes.push_back(type);
}

const CameraSetter::Shot* CameraSetter::GetCameraData(CameraType type) const {
    if (IsAutoPlayView(type)) {
        int index =
            type == CameraType::AutoPlayCamera_End ? autoCamCount() - 1 : +type - +CameraType::AutoPlayCamera_01;
        if (index < 0 || index >= autoCamCount()) return nullptr;
        type = autoCamTypes[index];
    }
    if (size_t(type) >= camData.size() || camData[+type].empty()) return nullptr;
    auto& variants = camData[+type];
    return &variants[Chance::look().Int(0, int(variants.size()))];
}

void CameraSetter::ApplyCamera(Camera& camera, const Shot& shot, bool mirror) {
    constexpr float usualShadowDistance = 60;
    float side = mirror ? -1 : 1;
    camera.object().SetPosition(shot.position * Vec3(side, 1, 1));
    camera.object().SetRotation(Engine::Euler(shot.rotation * Vec3(1, side, 1)));
    camera.fieldOfView = shot.fov;
    camera.nearPlane = shot.near;
    camera.farPlane = shot.far;
    camera.shadowDistance = shot.shadowDistance > 0 ? shot.shadowDistance : usualShadowDistance;

    auto animation = camera.object().GetOrAdd<ClipAnimation>();
    animation->Stop();
    animation->SetClip(shot.clip);
    animation->Play();
    animation->Sample();
}
}  // namespace Match

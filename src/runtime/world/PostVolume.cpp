#include "runtime/world/PostVolume.h"

#include "runtime/draw/RenderScene.h"
#include "runtime/object/Reflect.h"

RECORD(PostVolume::Bloom)
RECORD(PostVolume::DepthOfField)
RECORD(PostVolume::ColorGrading)
COMPONENT(PostVolume)

namespace {
std::vector<PostVolume*> volumes;
}

void PostVolume::OnShown() { volumes.push_back(this); }
void PostVolume::OnHidden() { std::erase(volumes, this); }

void PostVolume::Apply(View& view) {
    for (PostVolume* volume : volumes) {
        const DepthOfField& lens = volume->depthOfField;
        if (volume->bloom.active) view.bloom.intensity = volume->bloom.intensity;
        if (lens.active) view.depthOfField = {lens.distance, lens.aperture, lens.focalLength};
        const ColorGrading& grading = volume->colorGrading;
        if (grading.active) view.colorGrading = {grading.saturation, grading.contrast};
    }
}

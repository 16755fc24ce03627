#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Record.h"

struct View;

// What cameras do to their pictures. While it is shown, its active effects hold for all cameras that have effects; a
// later volume wins.
class PostVolume : public Component {
public:
    struct Bloom : Record {
        bool active = false;
        float intensity = 0.6f;

        FIELDS(Record, active, intensity)
    };
    struct DepthOfField : Record {
        bool active = false;
        float distance = 10, aperture = 5.6f, focalLength = 50;  // metres, f-number, millimetres

        FIELDS(Record, active, distance, aperture, focalLength)
    };
    struct ColorGrading : Record {
        bool active = false;
        float saturation = 1.15f, contrast = 1.08f;

        FIELDS(Record, active, saturation, contrast)
    };

    Bloom bloom;
    DepthOfField depthOfField;
    ColorGrading colorGrading;

    static void Apply(View& view);

protected:
    void OnShown() override;
    void OnHidden() override;

    FIELDS(Component, bloom, depthOfField, colorGrading)
};

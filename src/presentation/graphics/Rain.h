#pragma once
#include "runtime/draw/RenderScene.h"
#include "runtime/world/WorldPart.h"

// Rain around the main camera, and the haze that comes with it. It begins softly whenever it is shown.
class Rain : public WorldPart {
public:
    float speed = 9;         // metres a second
    float density = 0.002f;  // of the haze

    void AddTo(RenderScene& scene) override;

protected:
    void OnCreated() override;
    void OnShown() override;
    void OnFrame() override;

private:
    Shared<Mesh> drops;
    float strength = 0;

    FIELDS(WorldPart, speed, density)
};

#pragma once
#include "engine/core/EngineTypes.h"
#include "runtime/base/Color.h"
#include "runtime/object/Component.h"

class Camera;

// The batter and the pitcher of the log-in page hold still for `tools/art/photograph`. It takes them before black and
// before white, and so knows what of the picture is theirs.
class PosterPlayers : public Component {
public:
    void OnWhite();

protected:
    void OnStarted() override;

private:
    void Show(SceneObject& spot, int cardTID, Engine::E_PLAYER_POSITION role, const char* motion, float time);

    Ref<SceneObject> go_Batter, go_Pitcher;
    Ref<Camera> camera;
    Color ambient;

    FIELDS(Component, go_Batter, go_Pitcher, camera, ambient)
    METHODS(OnWhite)
};

#pragma once
#include <string>
#include <vector>

#include "match/presentation/players/PlayerModel.h"
#include "runtime/object/Component.h"
#include "runtime/object/Shared.h"

class Camera;
class Dropdown;
class InputField;
class MotionClip;
class Text;
class Toggle;

// Plays any motion on any player: tools/gallery players.
class GalleryPlayers : public Component {
public:
    void OnClub();
    void OnPlayer();
    void OnFamily();
    void OnMotion();
    void OnNextMotion(int by);
    void OnFind();
    void OnTurn(int degrees);
    void OnView();

protected:
    void OnStarted() override;
    void OnFrame() override;

private:
    struct Motion {
        std::string family, name;
    };

    void ListMotions();
    void Play(const Motion& motion);
    void Dress();
    void PlaceCamera();

    Ref<Dropdown> dropdown_Club, dropdown_Player, dropdown_Family, dropdown_Motion;
    Ref<Toggle> toggle_Away, toggle_Left, toggle_Slow, toggle_Strip, toggle_Close;
    Ref<InputField> input_Find;
    Ref<Text> text_Facts;
    Ref<Camera> camera;
    Ref<SceneObject> go_Stage;

    std::vector<int> clubs, cards;
    std::vector<std::string> families;
    std::vector<Motion> motions;
    size_t playing = 0;
    Shared<MotionClip> clip;
    std::vector<PlayerModel> models;  // one, or the frames of a strip
    float time = 0, yaw = 130;

    FIELDS(Component, dropdown_Club, dropdown_Player, dropdown_Family, dropdown_Motion, toggle_Away, toggle_Left,
           toggle_Slow, toggle_Strip, toggle_Close, input_Find, text_Facts, camera, go_Stage)
    METHODS(OnClub, OnPlayer, OnFamily, OnMotion, OnNextMotion, OnFind, OnTurn, OnView)
};

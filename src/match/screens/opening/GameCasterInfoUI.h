#pragma once
#include "match/screens/GameStateUI.h"

class Image;
class Text;

// Who tells the match, and who explains it.
class GameCasterInfoUI : public StatePanel {
protected:
    bool IsShownIn(State state) const override { return state == State::CasterInfo; }
    void Apply(State state) override;

private:
    Ref<Text> label_Caster, label_Commentary;
    Ref<Image> sprite_Caster, sprite_Commentary;
    Ref<SceneObject> go_Commentary;

    FIELDS(StatePanel, label_Caster, label_Commentary, sprite_Caster, sprite_Commentary, go_Commentary)
};

#pragma once
#include "facts/championship/data/ChampionshipSchedule.h"
#include "facts/championship/data/ChampionshipUser.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class ChampionshipCustomMemberItemUI;
class ColorSetter;
class Text;

// A match of the current round: who plays whom, whether both are ready, and how it ended.
class ChampionshipCustomRoundItemUI : public UIBase {
public:
    class User : public UIBase {
    public:
        void Apply(const Shared<Championship::User>& user, const Championship::RoundMatch& match, bool isWinner);

        Ref<ChampionshipCustomMemberItemUI> ui_Base;
        Ref<SceneObject> go_EmptyGroup, image_Win, image_Lose, sprite_MyBorder;
        Ref<Text> text_State, text_Draw, text_Tryout;  // the second one: what decided a level match
        Ref<ColorSetter> image_State;

        FIELDS(UIBase, ui_Base, go_EmptyGroup, image_Win, image_Lose, sprite_MyBorder, text_State, text_Draw,
               text_Tryout, image_State)
    };

    void Apply(const Championship::UserList& users, const Shared<Championship::RoundMatch>& match);
    void SetGameName(int stringID);  // 0: none

    Action<int> onDetailUser;

private:
    Ref<User> ui_TopSeed, ui_BotSeed;
    Ref<SceneObject> go_ReadyGroup;
    Ref<Text> text_Score, text_GameNo, text_GameName;

    FIELDS(UIBase, ui_TopSeed, ui_BotSeed, go_ReadyGroup, text_Score, text_GameNo, text_GameName)
};

#pragma once
#include "facts/championship/data/ChampionshipResults.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Text;
class UnitItemUI;

// How a championship ended, custom or official: who won, and what the player takes home. It opens whenever the service
// tells of it; closing it leads back to the lobby.
class ChampionshipCustomEndResultBoxUI : public UIBase {
public:
    class PlaceUI : public UIBase {
    public:
        void Apply(const Championship::User& user, const ItemUnitEx& reward);

        Ref<Text> text_UserName;
        Ref<SceneObject> go_Reward;
        Ref<UnitItemUI> unit_Reward;

        FIELDS(UIBase, text_UserName, go_Reward, unit_Reward)
    };

    static void Open(const Championship::TournamentReward& result, Action<> onClose);

    void OnBackKey() override { Closed(); }

private:
    void Apply(const Championship::TournamentReward& result);
    void Closed();

    Ref<Text> text_RoomNumber, text_RoomTitle, text_MyRound;
    Ref<PlaceUI> own, winner, second;
    Ref<SceneObject> go_NonReward, go_Light, go_Trophy, go_Confetti, go_Medal;
    Action<> onClose;

    FIELDS(UIBase, text_RoomNumber, text_RoomTitle, text_MyRound, own, winner, second, go_NonReward, go_Light,
           go_Trophy, go_Confetti, go_Medal)
    METHODS(Closed)
};

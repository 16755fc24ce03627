#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class SeasonDerbyDuelUI;
class Text;
class UnitCardUI;
class UnitTeamUI;

namespace Match {
class HRDerby;
struct HRDerbyRound;
}  // namespace Match

// The home run derby, in the season's hub. The player bats in his own duel of each round; the others are reckoned with
// it, and then told one after the other, up to the champion.
class SeasonDerbyUI : public UIBase {
public:
    void Apply();      // asks the service first how it stands
    void TellRound();  // it counts now

    Action<> onStepUp, onOver;

protected:
    void OnFrame() override;
    void OnHidden() override;

private:
    void ShowBracket();
    void ShowNext();
    void PlayRound();
    void TellNext();
    void TellResult();
    void ShowHero();
    void OnClickGo();
    void OnClickSimulate();
    void OnClickLeave();

    std::vector<Ref<SeasonDerbyDuelUI>> uiDuels;  // as the bracket has them
    Ref<Text> text_Line, text_Go;
    Ref<Button> button_Simulate;
    Ref<SceneObject> go_Page, go_Hero, go_HeroIsOwn;
    Ref<UnitCardUI> unit_Hero;
    Ref<UnitTeamUI> unit_HeroTeam;
    Ref<Text> text_HeroName, text_HeroFigures;

    std::vector<bool> told;  // of the duels
    size_t current = 0;      // which is being told
    float passed = 0;        // seconds, of that
    bool isShowing = false, isResultOut = false;

    FIELDS(UIBase, uiDuels, text_Line, text_Go, button_Simulate, go_Page, go_Hero, go_HeroIsOwn, unit_Hero,
           unit_HeroTeam, text_HeroName, text_HeroFigures)
    METHODS(OnClickGo, OnClickSimulate, OnClickLeave)
};

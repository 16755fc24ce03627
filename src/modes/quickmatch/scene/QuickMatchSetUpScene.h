#pragma once
#include "facts/match/FieldType.h"
#include "facts/quickmatch/QuickMatchInfo.h"
#include "modes/quickmatch/QuickMatchSubSceneX.h"

class QuickMatchSetUpSceneUI;

// What the player chooses in the same way for every match: teams, their lineups and his uniform.
class QuickMatchSetUpScene : public QuickMatchSubSceneX {
public:
    QuickMatchSetUpScene(QuickMatchSceneX& scene, Type type)
        : QuickMatchSubSceneX(scene, type), mode(QuickMatch::Mode(+type - +Type::vsCom)) {}
    void OnMade() override;
    void Enter() override;

protected:
    // Drawn from the league's teams, never the club of his own.
    static QuickMatch::TeamSetInfo WithAnyTeam(QuickMatch::TeamSetInfo side);
    static QuickMatch::TeamSetInfo PlayerWithAnyTeam();

    void Connect(QuickMatchSetUpSceneUI& screen);
    // These two tell the player when he may not.
    virtual bool MayChange(const QuickMatch::Team&) { return true; }
    virtual bool MayLeave() { return true; }
    virtual void OnSelectedTeam(FieldType field, int quickTeamTID);
    virtual void OnChanged(const QuickMatch::Team&) { Redraw(); }  // its team, its lineup or who begins
    virtual void OnDressed(int uniformTID);
    virtual void OnClickGameSetting() = 0;
    virtual void Redraw() = 0;

    const QuickMatch::Mode mode;

private:
    int sceneNo() const;
    void RefreshUserInfo();
    void OnClickLineup(bool isMyTeam);
    void OnSwapped(const QuickMatch::Team& side, bool isChanged);
    void OnClickUniform();
    void OnClickContents(Type type);
};

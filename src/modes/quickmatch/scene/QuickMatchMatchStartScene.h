#pragma once
#include "modes/quickmatch/QuickMatchSubSceneX.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class MatchStartUI;

// Who meets whom. Its only way out is the match.
class QuickMatchMatchStartScene : public QuickMatchSubSceneX {
public:
    using QuickMatchSubSceneX::QuickMatchSubSceneX;
    void Enter() override;
    bool Back() override;
    bool MayClose() override;
};

class QuickMatchMatchStartSceneUI : public UIBase {
public:
    void Init() override;
    void Apply(Action<> onMatchStart);

private:
    Ref<MatchStartUI> matchStartUI;

    FIELDS(UIBase)
};

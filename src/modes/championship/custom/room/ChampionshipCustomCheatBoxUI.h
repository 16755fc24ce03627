#pragma once
#include "ui/UIBase.h"

class RightSlideFrameUI;

// For who tries out championships: fills a room, starts it, and ends its rounds. The service asks whether he may.
class ChampionshipCustomCheatBoxUI : public UIBase {
public:
    static void Open();

    void Init() override;
    void OnBackKey() override { ClosePopup(); }

private:
    void OnClickAddPlayer();
    void OnClickWish(int wish);  // a number of R_CHAMP_TEST
    void OnClickClose();
    void ClosePopup();

    Ref<RightSlideFrameUI> frameUI;

    FIELDS(UIBase, frameUI)
    METHODS(OnClickAddPlayer, OnClickWish, OnClickClose)
};

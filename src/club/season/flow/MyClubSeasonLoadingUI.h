#pragma once
#include "texts/TranslatedString.h"
#include "ui/UIBase.h"

class MyClubSceneUI;
class Text;

// Stands while the season is loaded, or the other clubs play, and says what is being done.
class MyClubSeasonLoadingUI : public UIBase {
public:
    static constexpr int seasonGame = Texts::loadingSeasonGame;

    static Ref<MyClubSeasonLoadingUI> Open(MyClubSceneUI& sceneUI);  // and entered; the scene hides it again

    void Enter(int modeText = seasonGame);
    void Exit() { SetDone(true); }
    void SetMessage(int stringID);
    void SetMessage(std::string_view text);
    void SetDone(bool value) { isDone = value; }  // the message stays as it is

protected:
    void OnFrame() override;

private:
    void TurnDots();

    Ref<Text> text_Mode, text_Dots, text_State;
    bool isDone = false;
    int animationTime = 0;  // dots
    double nextDotAt = 0;

    FIELDS(UIBase, text_Mode, text_Dots, text_State)
};

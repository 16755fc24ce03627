#pragma once
#include "cards/PlayerBaseList.h"
#include "facts/club/CardResults.h"
#include "ui/UIBase.h"

namespace Net {
class Result;
}
class Text;
class UnitScrollRectUI;

// Trains several players one after the other, as chance decides. Then one page tells what it brought, the best first.
class TrainedTogetherBoxUI : public UIBase {
public:
    static void Train(const PlayerList& cards);
    static bool IsTraining();  // nothing else tells of a training then
    static void OnAnswer(const Net::Result& answer);
    static bool TakesBack();  // the back key
    static void Destroy();

private:
    void OnClickClose();
    void TrainNext();
    void Show();

    static inline Ref<TrainedTogetherBoxUI> instance;

    Ref<SceneObject> go_Window, go_TeamRisen;
    Ref<Text> label_Summary, label_TeamOverall;
    Ref<UnitScrollRectUI> uiPlayers;
    PlayerList waiting;  // the next one last
    std::vector<Net::CardTrainingResult> trained;
    int teamOverallBefore = 0;

    FIELDS(UIBase, go_Window, go_TeamRisen, label_Summary, label_TeamOverall, uiPlayers)
    METHODS(OnClickClose)
};

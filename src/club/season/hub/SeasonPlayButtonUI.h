#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Text;
namespace Net::GProtocol {
struct OpenGame;
}

// Begins the player's next game, or takes up the one that he has broken off.
class SeasonPlayButtonUI : public UIBase {
public:
    void Apply();

    Action<> onMatchStart;

private:
    void ShowOpenGame(const Net::GProtocol::OpenGame& game);
    void OnClickStart();

    Ref<Text> text_StartButton;

    FIELDS(UIBase, text_StartButton)
    METHODS(OnClickStart)
};

#pragma once
#include "runtime/object/Component.h"

// Lives on "[App]", the object that outlives all scenes: the back key, and the managers' frame and step.
class g_AppManager : public Component {
protected:
    void OnFrame() override;
    void OnStep() override;
    void OnRemoved() override;

private:
    bool isBackKeyTaken();

    float backTime = 0;  // of the last back key that counted

    FIELDS(Component)
};

// What the game does as a whole: its early set-up and the back key.
namespace AppMaster {
g_AppManager& appMgr();  // made when it is first asked for
void Initialize();
bool OnBack();        // always true: the key was for the game
extern bool (*takesBackKeyFirst)();  // the opening of a card pack does; true when it took the key
}  // namespace AppMaster

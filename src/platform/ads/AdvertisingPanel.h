#pragma once
#include "runtime/object/Record.h"
#include "runtime/object/Ref.h"

class Button;
class SceneObject;
class Text;

// The button of the lobby that offers a reward for watching a video. Its screen keeps it up to date.
class AdvertisingPanel : public Record {
public:
    void SettingAd();  // shows it only while something is offered
    void UpdateAd();   // a few times a second

private:
    Ref<SceneObject> objAd, aniObjAdvertising;
    Ref<Button> btnAdvertising;
    Ref<Text> labelAd;

    FIELDS(Record, objAd, aniObjAdvertising, btnAdvertising, labelAd)
};

#pragma once
#include "facts/lobby/AdvertisingTables.h"
#include "runtime/object/Record.h"
#include "runtime/object/Ref.h"

struct AdvertisingBase;
class Button;
class SceneObject;
class Text;

// The button of the lobby that offers a reward for watching a video. Its screen keeps it up to date.
class AdvertisingPanel : public Record {
public:
    void SettingAd();  // shows it only while something is offered
    void UpdateAd();   // every AdvertisingManager::updateTime

    const AdvertisingBase* baseData() const;            // none until the service has offered something
    Row<AdvertisingContentsData> contentsData() const;  // the same

private:
    void RefreshAdUI(const AdvertisingBase& offer);

    Ref<SceneObject> objAd, aniObjAdvertising;
    Ref<Button> btnAdvertising;
    Ref<Text> labelAd;

    FIELDS(Record, objAd, aniObjAdvertising, btnAdvertising, labelAd)
};

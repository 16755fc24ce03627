#pragma once
#include "foundation/base/ObserverSubject.h"

// Tells screens that the scene, or the scene within it, has changed.
class SceneChangeSubject : public ObserverSubject<SceneChangeSubject> {
public:
    int mainSceneType() const { return mainSceneType_; }
    int subSceneType() const { return subSceneType_; }

    using ObserverSubject::NotifyToObservers;
    // A negative one stays as it was.
    void NotifyToObservers(int mainSceneType, int subSceneType) {
        if (mainSceneType >= 0) mainSceneType_ = mainSceneType;
        if (subSceneType >= 0) subSceneType_ = subSceneType;
        NotifyToObservers();
    }

private:
    int mainSceneType_ = 0, subSceneType_ = 0;
};

#pragma once
#include "presentation/graphics/environment/DataLerp.h"
#include "presentation/graphics/environment/DataTable.h"
#include "presentation/graphics/environment/EnvSetter.h"
#include "runtime/base/Format.h"

namespace Graphics {

// A setter of plain values. Each kind only says how they are put on its target and read from it.
template <class DATA>
class ValueSetter : public EnvSetter {
public:
    DataTable<DATA> table;

    // False when there is no target.
    virtual bool SET(const DATA& data) = 0;
    virtual bool GET(DATA& data) = 0;

    void Setting(int key) override {
        dataLerp.Stop();
        const DATA* data = table.Find(key);
        if (!data || !SET(*data)) Warn(key);
    }

    void Setting(int key, float lerp, float changeTime) override {
        if (changeImmediately) changeTime = 0;
        if (lerp <= 0 && changeTime <= 0) return Setting(key);
        dataLerp.Stop();
        table.Bring(key, lerp, setData);
        if (changeTime > 0 ? !Fade(changeTime) : !SET(setData))
            Warn(key, Format(changeTime > 0 ? ", lerp({0}), time({1})" : ", lerp({0})", lerp, changeTime));
    }

    void Changing(float deltaTime) override {
        if (!dataLerp.isActive()) return;
        dataLerp.Update(deltaTime, tmpData);
        if (!SET(tmpData)) dataLerp.Stop();
    }

protected:
    virtual bool Fade(float changeTime) { return GET(getData) && dataLerp.Active(getData, setData, changeTime); }

    DATA setData, getData, tmpData;
    DataLerp<DATA> dataLerp;
};

}  // namespace Graphics

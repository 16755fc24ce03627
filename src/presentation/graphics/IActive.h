#pragma once
#include "presentation/graphics/environment/DataLerp.h"
#include "runtime/object/SceneObject.h"
#include "runtime/world/MeshRenderer.h"

namespace Graphics {

// Something that is on or off, and takes its time to change.
class IActive {
public:
    virtual ~IActive() = default;
    virtual bool GetActive() const = 0;
    virtual void SetActive(bool value, float chgTime) = 0;
    virtual void Update(float deltaTime) {}
};

// A flag has nothing in between: it changes in the middle of its time.
class FlagActive : public IActive {
public:
    void SetActive(bool value, float chgTime) override;
    void Update(float deltaTime) override;

protected:
    virtual bool hasTarget() const = 0;
    virtual void Switch(bool value) = 0;

private:
    DataLerp<bool> fade;
};

class ObjectActive : public FlagActive {
public:
    explicit ObjectActive(Ref<SceneObject> go) : go(go) {}
    bool GetActive() const override { return go && go->Active(); }

protected:
    bool hasTarget() const override { return bool(go); }
    void Switch(bool value) override { go->SetActive(value); }

private:
    Ref<SceneObject> go;
};

// Whether shadows fall on an object.
class ReceiveShadows : public FlagActive {
public:
    explicit ReceiveShadows(Ref<SceneObject> go) : rd(go ? go->Get<MeshRenderer>() : nullptr) {}
    bool GetActive() const override { return rd && rd->receivesShadows; }

protected:
    bool hasTarget() const override { return bool(rd); }
    void Switch(bool value) override { rd->receivesShadows = value; }

private:
    Ref<MeshRenderer> rd;
};

}  // namespace Graphics

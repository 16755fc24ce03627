#pragma once

class IScene;

namespace Tavo::DB {
class DataBaseReader;

// A scene's own handler for what the database reads.
class IDataBase {
public:
    virtual ~IDataBase() = default;

    virtual bool Initialize(IScene& scene) = 0;
    virtual void Destroy() = 0;
    virtual void OnReadDataBase(int key, DataBaseReader& reader) = 0;
};
}  // namespace Tavo::DB

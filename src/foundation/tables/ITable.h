#pragma once
#include <string>

// What the table manager knows of a table.
class ITable {
public:
    virtual ~ITable() = default;

    virtual std::string ToString() const = 0;
    // Loads the table's file; false when there is none. A mistake in it throws an Error and leaves the table empty.
    virtual bool Initialize() = 0;
    virtual void Destroy() = 0;
};

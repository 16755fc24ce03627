#pragma once
#include <memory>
#include <typeinfo>

#include "runtime/base/Error.h"

// A shared pointer that throws when it is used empty, for what has identity beyond one owner.
template <class T>
class Shared : public std::shared_ptr<T> {
public:
    using std::shared_ptr<T>::shared_ptr;
    Shared() = default;
    Shared(std::shared_ptr<T> other) : std::shared_ptr<T>(std::move(other)) {}

    T* operator->() const { return &**this; }
    T& operator*() const {
        if (!this->get()) [[unlikely]]
            ThrowEmpty("shared object", typeid(T).name());
        return *this->get();
    }
};

template <class T, class... Args>
Shared<T> MakeShared(Args&&... args) {
    return Shared<T>(std::make_shared<T>(std::forward<Args>(args)...));
}

// A row of a table: the table owns it for the life of the game.
template <class T>
class Row {
public:
    Row() = default;
    Row(const T* row) : row(row) {}

    const T* get() const { return row; }
    explicit operator bool() const { return row; }
    const T* operator->() const { return &**this; }
    const T& operator*() const {
        if (!row) [[unlikely]]
            ThrowEmpty("row", typeid(T).name());
        return *row;
    }
    bool operator==(const Row&) const = default;

private:
    const T* row = nullptr;
};

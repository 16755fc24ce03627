#pragma once
#include <cstring>
#include <string_view>
#include <vector>

#include "runtime/base/Error.h"

// Reads a file that holds records as they lie in memory. Throws an Error where it ends too early.
class Bytes {
public:
    Bytes(std::string_view file, std::string_view mark) : rest(file) {
        if (Take(mark.size()) != mark) throw Error("it is another kind of file");
    }

    std::string_view Take(size_t size) {
        if (size > rest.size()) throw Error("it is cut short");
        std::string_view taken = rest.substr(0, size);
        rest.remove_prefix(size);
        return taken;
    }
    template <class T>
    T Read() {
        T value;
        std::memcpy(static_cast<void*>(&value), Take(sizeof value).data(), sizeof value);
        return value;
    }
    template <class T>
    std::vector<T> Read(size_t count) {
        std::string_view taken = Take(count * sizeof(T));
        std::vector<T> values(count);
        if (count) std::memcpy(static_cast<void*>(values.data()), taken.data(), taken.size());
        return values;
    }

private:
    std::string_view rest;
};

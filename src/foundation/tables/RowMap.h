#pragma once
#include <cstddef>
#include <unordered_map>
#include <vector>

#include "runtime/object/Shared.h"

// Rows by a whole number: what RowMap and RowLists do for every kind of row, compiled once.
class KeyIndex {
public:
    bool Add(int key, const void* row);  // false when the key has one already
    void Set(int key, const void* row);
    const void* Find(int key) const;
    void Clear();
    size_t size() const { return count; }

private:
    struct Slot {
        int key = 0;
        const void* row = nullptr;
    };
    size_t SlotOf(int key) const;
    void Grow();

    std::vector<Slot> slots;
    size_t count = 0;
};

// Finds one row by a whole number.
template <class T>
class RowMap : KeyIndex {
public:
    using KeyIndex::Clear;
    using KeyIndex::size;

    bool Add(int key, const T& row) { return KeyIndex::Add(key, &row); }  // false when the key has one already
    void Set(int key, const T& row) { KeyIndex::Set(key, &row); }
    Row<T> Find(int key) const { return static_cast<const T*>(KeyIndex::Find(key)); }
};

// Some rows of a table, in the order they were added.
template <class T>
class RowList {
public:
    struct Iterator {
        using value_type = T;
        using difference_type = ptrdiff_t;

        const T& operator*() const { return *static_cast<const T*>(*at); }
        const T* operator->() const { return &**this; }
        Iterator& operator++() { return ++at, *this; }
        Iterator operator++(int) { return {at++}; }
        bool operator==(const Iterator&) const = default;

        const void* const* at = nullptr;
    };

    RowList() = default;
    RowList(const std::vector<const void*>& rows) : rows(rows.data()), count(rows.size()) {}

    size_t size() const { return count; }
    bool empty() const { return !count; }
    const T& operator[](size_t i) const { return *static_cast<const T*>(rows[i]); }
    Iterator begin() const { return {rows}; }
    Iterator end() const { return {rows + count}; }

private:
    const void* const* rows = nullptr;
    size_t count = 0;
};

// Finds all rows of a whole number.
template <class T>
class RowLists {
public:
    void Add(int key, const T& row) { lists[key].push_back(&row); }
    RowList<T> Find(int key) const {
        auto found = lists.find(key);
        return found == lists.end() ? RowList<T>() : found->second;
    }
    void Clear() { lists.clear(); }
    size_t size() const { return lists.size(); }

private:
    std::unordered_map<int, std::vector<const void*>> lists;
};

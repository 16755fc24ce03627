#pragma once

// Lists the fields of a table's row in the order of the file's columns. A field may be a number, a text, a flag, an
// enum, an array of them, a vector (it takes the rest of the line) or a struct with COLUMNS of its own.
//     COLUMNS(TID, name, Skip(2), isOpen, rewards)
#define COLUMNS(...)                                \
    template <class AnyCells>                       \
    void ReadColumns(AnyCells& cells) {             \
        cells.ReadNamed(#__VA_ARGS__, __VA_ARGS__); \
    }

// Columns that the game has no use for.
struct Skip {
    int count = 1;
};

// A flag that only 1 sets; every number above 0 sets a plain bool, and so does True.
struct IfOne {
    bool& flag;
};

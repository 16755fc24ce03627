#pragma once
#include <initializer_list>
#include <optional>
#include <vector>

// Categories within categories. A way into it is a list of positions: {1, 0} is the first child of the second child.
template <class T>
class CategoryTree {
public:
    CategoryTree& AddCategory(T category) {  // gives the new child
        auto& child = subCategoryTreeList.emplace_back();
        child.categoryBase = std::move(category);
        return child;
    }

    const CategoryTree* GetCategoryTree(std::initializer_list<int> indices) const {
        auto* tree = this;
        for (int index : indices) {
            if (size_t(index) >= tree->subCategoryTreeList.size()) return nullptr;
            tree = &tree->subCategoryTreeList[size_t(index)];
        }
        return tree;
    }

    const T* GetCategory(std::initializer_list<int> indices) const {
        auto* tree = GetCategoryTree(indices);
        return tree && tree->categoryBase ? &*tree->categoryBase : nullptr;
    }

    std::vector<const T*> GetSubCategories(std::initializer_list<int> indices) const {
        std::vector<const T*> categories;
        if (auto* tree = GetCategoryTree(indices))
            for (auto& child : tree->subCategoryTreeList) categories.push_back(&*child.categoryBase);
        return categories;
    }

    // Children come before their children.
    T* FindCategory(const auto& matches) {
        for (auto& child : subCategoryTreeList)
            if (matches(*child.categoryBase)) return &*child.categoryBase;
        for (auto& child : subCategoryTreeList)
            if (auto* found = child.FindCategory(matches)) return found;
        return nullptr;
    }

private:
    std::optional<T> categoryBase;  // the root has none
    std::vector<CategoryTree> subCategoryTreeList;
};

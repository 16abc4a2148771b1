#pragma once

#include <QAbstractItemModel>

#include "engine/controls/Control.h"
#include "engine/objects/Object.h"

namespace engine {

class CellModel;

/// The part of Rows that doesn't depend on the kind of row.
class RowsBase : public Control {
    Q_OBJECT
    Q_PROPERTY(QAbstractItemModel* cells READ Cells CONSTANT)
    Q_PROPERTY(int count READ Count NOTIFY countChanged)

public:
    RowsBase(Component* owner, const QString& name, Need need = Required);
    RowsBase(Control* whole, const QString& name, Need need = Required);
    ~RowsBase() override;

    /// The object whose children the rows are: a child of the owner's object, named after the control.
    Object& Container();

    int Count() const { return int(RowObjects().size()); }  ///< hidden ones too
    void Remove(Component& row) { row.Owner().Destroy(); }
    void Clear();
    /// Rows have moved: the second tap of a double tap, or one that follows soon, isn't meant for what stands
    /// there now.
    void DropTouch();

    QAbstractItemModel* Cells() const;  ///< for the view

Q_SIGNALS:
    void countChanged();

protected:
    virtual bool IsRow(const Object& object) const = 0;
    std::vector<Object*> RowObjects() const;

private:
    void FollowContainer();

    Object& m_home;  ///< the owner's object
    Ref<Object> m_container;
    std::unique_ptr<CellModel> m_cells;
};

}  // namespace engine

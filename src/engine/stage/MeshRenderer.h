#pragma once

#include <QVariantList>

#include "engine/controls/Control.h"
#include "engine/stage/Material.h"
#include "engine/stage/Mesh.h"

namespace engine {

/// A part of a model with its materials. Its shape comes from data, as a horse's armour does, or from the
/// looks.
class MeshRenderer : public Control {
    Q_OBJECT
    Q_PROPERTY(engine::Mesh mesh READ GetMesh NOTIFY changed)
    Q_PROPERTY(QVariantList materials READ MaterialsForView NOTIFY changed)

public:
    using Control::Control;

    const Mesh& GetMesh() const { return m_mesh; }
    const QList<Material>& GetMaterials() const { return m_materials; }
    void Show(const Mesh& mesh, const QList<Material>& materials) {
        m_mesh = mesh;
        m_materials = materials;
        Q_EMIT changed();
    }
    void SetMaterials(const QList<Material>& materials) { Show(m_mesh, materials); }

Q_SIGNALS:
    void changed();

private:
    QVariantList MaterialsForView() const {
        QVariantList materials;
        for (const Material& material : m_materials) materials << QVariant::fromValue(material);
        return materials;
    }

    Mesh m_mesh;
    QList<Material> m_materials;
};

}  // namespace engine

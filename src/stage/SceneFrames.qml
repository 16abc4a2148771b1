pragma Singleton
import QtQuick

// Brings a SceneInset and the SceneFrame together, which belong to different scenes.
QtObject {
    property Item current
}

import QtQuick
import Trovenna.controls
import Trovenna.kit

// The columns of a GuildMemberRow and of the heading over it.
Columns {
    property bool withHorses: true

    all: [{ width: Theme.touch }, { title: "Player" }, { title: withHorses ? "Horses" : "", width: 260 },
          { title: "Career", width: 320, align: Text.AlignRight }, { title: "Win rate", width: 320, align: Text.AlignRight },
          { width: 250 }]
}

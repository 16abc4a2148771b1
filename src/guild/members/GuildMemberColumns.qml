import QtQuick
import Trovenna.controls
import Trovenna.kit

// The columns of a GuildMemberRow and of the heading over it.
Columns {
    property bool withHorses: true

    all: [{ width: Theme.touch }, { title: "Player" }, { title: withHorses ? "Horses" : "", width: 280 },
          { title: "Career", width: 260, align: Text.AlignRight }, { title: "Win rate", width: 340, align: Text.AlignRight },
          { width: 250 }]
}

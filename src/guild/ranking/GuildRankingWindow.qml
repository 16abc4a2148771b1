import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

MenuWindow {
    id: root
    light: Theme.turf

    component Count: TableText { font.weight: Font.DemiBold }
    component RacedRow: GuildRankRow {
        id: row
        Count { columns: row.columns; column: 4; control: row.ranked.txtTotalRace; baseColour: Theme.gold }
        Count { columns: row.columns; column: 5; control: row.ranked.txt1st }
        Count { columns: row.columns; column: 6; control: row.ranked.txt2nd }
        Count { columns: row.columns; column: 7; control: row.ranked.txt3rd }
        Count { columns: row.columns; column: 8; control: row.ranked.txtWinRate }
    }
    component Ranking: PagedListView {
        anchors { fill: parent; topMargin: 52 }
        emptyIcon: "ui/trophy"
    }

    readonly property var rank: ({ title: "Rank", width: 130, align: Text.AlignHCenter })
    function figure(title, width) { return { title: title, width: width, align: Text.AlignRight } }

    readonly property Columns racers: Columns {
        width: root.body.width
        all: [root.rank, { width: 92 }, { title: root.screen.tgTopHorse.on ? "Horse" : "Member" }, { width: 124 }, root.figure("Races", 120),
              root.figure("1st", 90), root.figure("2nd", 90), root.figure("3rd", 90), root.figure("Win rate", 330)]
    }
    readonly property Columns owners: Columns {
        width: root.body.width
        all: [root.rank, { width: 92 }, { title: "Owner" }, root.figure("Own horses", 300), root.figure("Horses in the guild", 400)]
    }

    back: screen.btnBack
    fixedTitle: "GUILD RANKING"
    tabs: [
        GameToggle { control: root.screen.tgTopHorse; kind: "tab"; text: "TOP HORSES" },
        GameToggle { control: root.screen.tgTopMember; kind: "tab"; text: "TOP MEMBERS" },
        GameToggle { control: root.screen.tgTopOwner; kind: "tab"; text: "TOP OWNERS" }
    ]

    TableHeading { visible: !root.screen.tgTopOwner.on; bare: (topHorses.visible ? topHorses : topMembers).bare; columns: root.racers }
    TableHeading { visible: root.screen.tgTopOwner.on; bare: topOwners.bare; columns: root.owners }

    Ranking {
        id: topHorses
        control: root.screen.scrollViewTopHorse
        emptyText: "No Horse Ranked"
        delegate: RacedRow {
            ranked: cell
            columns: root.racers
            placeholder: "qrc:/assets/pictures/horses/default.png"
            marks: Mark { control: cell.objNewRecordIcon; name: "status/new_record" }
            below: GameText { control: cell.txtOwner; width: root.racers.places[2].width; baseSize: Theme.smallSize; baseColour: Theme.muted }

            TableCell {
                columns: root.racers
                column: 3
                Row {
                    anchors.verticalCenter: parent.verticalCenter
                    spacing: 8
                    GameImage { width: 58; height: 58; control: cell.imgFlag }
                    GameImage { width: 58; height: 58; control: cell.imgGender }
                }
            }
        }
    }
    Ranking {
        id: topMembers
        control: root.screen.scrollViewTopMember
        emptyText: "No Member Ranked"
        delegate: RacedRow { ranked: cell; columns: root.racers }
    }
    Ranking {
        id: topOwners
        control: root.screen.scrollViewTopOwner
        emptyText: "No Owner Ranked"
        delegate: GuildRankRow {
            ranked: cell
            columns: root.owners
            Count { columns: root.owners; column: 3; control: cell.txtOwnerHorse; baseColour: Theme.gold }
            Count { columns: root.owners; column: 4; control: cell.txtTotalHorse }
        }
    }
}

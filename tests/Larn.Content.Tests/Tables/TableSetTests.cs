/*
 * Writes small CSV files into a temporary folder and reads them through a whole table set, to pin
 * down how rows become nested records and how mistakes are reported. Problems are collected in an
 * object that the tests turn into an exception, so a message can be checked for its file, line and
 * column. One test instead gives the set cards begun elsewhere and checks that both sources must
 * name the same ones.
 */
using System.Text.Json.Nodes;
using Larn.Content.Build;
using Larn.Content.Tables;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Tests.Tables;

public sealed class TableSetTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("larn-tables").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void RowsWithoutAKeyContinueTheRecordAbove()
    {
        // Gives live 5 the stages 11, 12 and 21, which the event below refers to.
        Write("live.csv", "live_id,stage_data.stage_id\n5,11\n,12\n,21");
        string[] columns =
        [
            "id", "event_name", "start_date",
            "live_data.live_id", "live_data.stage_data.stage_id", "live_data.stage_data.play_token_data",
            "point_reward_data.event_point", "point_reward_data.reward_data",
        ];
        // The empty first line ends the header. In the second row only the live's id is missing,
        // so stage 12 joins the live above; in the third the id is 0, which counts as a value and
        // begins another live with stage 21.
        Write("event.csv", string.Join(',', columns) + """"

            1,"夜市, ""星""",2025-01-01 09:00,0,11,1:10000; 2:20000,500,Gold:0:100; Medal:0:5
            ,,,,12,,900,
            ,,,0,21,,,
            """");
        var night = Read<EventMaster>(out var problems).Single();
        problems.ThrowIfAny();
        // The date is read as Japanese time: 09:00 there is midnight UTC, which gives 1735689600.
        Assert.Equal(("夜市, \"星\"", 1735689600), (night.EventName, night.StartDate));
        Assert.Equal([[11, 12], [21]], night.LiveData.Select(live => live.StageData.Select(stage => stage.StageId)));
        Assert.Equal(20000, night.LiveData[0].StageData[0].PlayTokenData[1].Rate);
        Assert.Equal([500, 900], night.PointRewardData.Select(row => row.EventPoint));
        // A reward is written as type, id and number, so "Medal:0:5" means five of Medal.
        Assert.Equal((EDataType.Medal, 5), (night.PointRewardData[0].RewardData[1].DataType, night.PointRewardData[0].RewardData[1].DataNum));
    }

    [Theory]
    [InlineData("unit_evo.csv", "unit_id,price\n1,many", "(2)", "price")]
    [InlineData("unit_evo.csv", "unit_id,prize\n1,5", "(1)", "prize")]
    [InlineData("unit_evo.csv", "unit_id,price\n1,5,6", "(2)", "cells")]
    [InlineData("item.csv", "item_id,item_type\n1,Recover\n2,Recovery", "(3)", "item_type")]
    [InlineData("item.csv", "item_id\n1\n1", "(3)", "twice")]
    [InlineData("item.csv", "item_id\nx", "(2)", "item_id")]
    [InlineData("unit.csv", "unit_id,rarity,max_level\n1,Sr,61", "(2)", "max_level: in unit_level.csv Sr ends")]
    [InlineData("live.csv", "live_id,stage_data.stage_id\n1,11\n2,11", "(3)", "stage_data.stage_id")]
    [InlineData("schedule.csv", "schedule_group_id,schedule_data.week\n1,111111", "(2)", "schedule_data.week")]
    [InlineData("serif.csv", "girl_id,serif_data.text\n7,", "(2)", "girl.csv has no 7")]
    [InlineData("daily_mission.csv", "daily_mission_id,reward_data\n1,Gold:0", "(2)", "reward_data: \"Gold:0\"")]
    [InlineData("daily_mission.csv", "daily_mission_id,reward_data\n1,Item:99:1", "(2)", "reward_data.data_id: ")]
    [InlineData("gacha_bonus.csv", "gacha_bonus_id,bonus_data.data_type,bonus_data.data_id\n1,Gold,0\n,Title,4", "(3)", "title.csv has no 4")]
    public void WhatIsWrongIsNamedWithItsPlace(string file, string table, string line, string what)
    {
        Write(file, table);
        // The record type doesn't matter here, since problems from all tables land in the same
        // object.
        Read<UnitMaster>(out var problems);
        var message = Assert.Throws<ContentException>(problems.ThrowIfAny).Message;
        // Lines are counted from 1 with the header included, so a mistake in the second row of
        // data reads "item.csv(3)".
        Assert.Contains(file + line, message);
        Assert.Contains(what, message);
    }

    [Fact]
    public void ACardStandsInBothOfItsFiles()
    {
        Write("unit.csv", "unit_id\n102");
        var problems = new Problems();
        // One card is only in the file and the other only among those begun, so each side must be
        // reported as missing one.
        Dictionary<string, JsonObject> begun = new() { ["101"] = [] };
        // Building the set is enough to find these problems; nothing has to be written.
        _ = new TableSet(folder, problems, new Dictionary<EGameDataType, Dictionary<string, JsonObject>> { [EGameDataType.UNIT] = begun });
        var message = Assert.Throws<ContentException>(problems.ThrowIfAny).Message;
        Assert.Contains("content/members has no 102", message);
        Assert.Contains("101 of content/members has no row here", message);
    }

    private void Write(string file, string table) => File.WriteAllText(Path.Combine(folder, file), table);

    private TMaster[] Read<TMaster>(out Problems problems)
    {
        problems = new Problems();
        var tables = new TableSet(folder, problems);
        // The set is written as a whole and narrowed to the wanted type afterwards.
        return [.. tables.Write().Where(table => table.Table.RecordType == typeof(TMaster))
            .SelectMany(table => table.Table.Read(table.Json)).Cast<TMaster>()];
    }
}

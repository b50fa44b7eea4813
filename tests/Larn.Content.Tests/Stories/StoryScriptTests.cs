/*
 * Compiles short story scripts and compares the outcome with the text that clients play, or with
 * the error expected. Each script goes through one temporary file, because the compiler reads from
 * a path and names that path in its errors. The cast and the cues come from the repository, so the
 * members, places and sounds named here have to exist there.
 */
using Larn.Content.Build;
using Larn.Content.Pictures;
using Larn.Content.Stories;
using Larn.Content.Tables;

namespace Larn.Content.Tests.Stories;

public sealed class StoryScriptTests : IDisposable
{
    private readonly string file = Path.GetTempFileName();

    public void Dispose() => File.Delete(file);

    [Fact]
    public void AStoryBecomesTheLinesThatClientsPlay()
    {
        var script = Compile("""
            // Nobody sees this.
            music 2
            wear stage
            place Park
            open white left
            title Name | Part 1
            + 千鞠 left smile
            千鞠! laugh 3: *歌*おう|ね
            推しメン: うん
            "声": まだ
            : 風
            - 千鞠
            sound door
            + 灯乃 centre normal
            place Wings
            close
            place Stage night
            """, out var problems);
        // Comes before the comparison, so that a script with errors fails with their messages and
        // not with a difference of texts.
        problems.ThrowIfAny();
        // Starred words get a colour tag and a bar becomes a line break tag. The empty last line
        // stands for the line break that ends the output.
        Assert.Equal("""
            <scene>
            @EventNo=1
            12,2
            11,14,0
            4,1,30,1
            9,Name,Part 1
            2,1,1,1,0,1
            2,1,1,5,0,0
            6,1,3
            1,1,<color=#D02F65>歌</color>おう<br>ね,0,雛坂 千鞠,1
            1,0,うん,7,推しメン,1
            1,0,まだ,7,声,1
            1,0,風,5,,1
            3,0,1,0
            13,se_adv_door01
            2,3,1,2,4,1
            11,31,1
            5,0,30,0
            3,4,0,0
            11,220,0

            """, script);
    }

    [Theory]
    [InlineData("dance")]
    [InlineData("place Nowhere")]
    [InlineData("place Wings noon")]
    [InlineData("+ だれか left smile")]
    [InlineData("+ 千鞠 above smile")]
    [InlineData("+ 千鞠 left bored")]
    [InlineData("+ 千鞠 left smile\n+ 灯乃 left smile")]
    [InlineData("+ 千鞠 left 5")]
    [InlineData("- 千鞠")]
    [InlineData("open lefft")]
    [InlineData("千鞠 smile: 声だけ")]
    [InlineData("sound thunder")]
    [InlineData("推しメン 8: うん")]
    [InlineData("推しメン 99999999999: うん")]
    [InlineData(": one, two")]
    [InlineData(": a < b")]
    [InlineData(": 一|二|三|四")]
    [InlineData("wear armour")]
    public void WhatNobodyCanPlayIsReportedWithItsLine(string lines)
    {
        Compile("music 1\n" + lines, out var problems);
        var error = Assert.Throws<ContentException>(problems.ThrowIfAny);
        Assert.StartsWith($"{file}({1 + lines.Split('\n').Length}): error", error.Message);
    }

    private string Compile(string text, out Problems problems)
    {
        File.WriteAllText(file, text);
        // The new Problems is assigned while the arguments are evaluated, so the compiler fills
        // the same object that the caller gets.
        return StoryScript.Compile(file, new Cast(Repository.Path("")).Members.Values, StoryCues.Read(Repository.Path("")), problems = new());
    }
}

using Larn.Content.Art;
using SkiaSharp;

namespace Larn.Content.Movies;

/// <summary>Draws movies of the stage from a function of time.</summary>
public static class Reel
{
    public const int Width = 800, Height = 450;

    /// <summary>Every picture stands for two frames: the eye does not tell, and the file is half as large.</summary>
    public const int FramesPerPicture = 2;

    /// <summary>Draws one round, given its phase from 0 to 1, and repeats it in time with the music to the end.</summary>
    public static byte[] Loop(double roundSeconds, double seconds, Action<Pen, float> draw, byte[]? sound = null)
    {
        var movie = new MovieWriter(Width, Height);
        var count = Math.Max(1, (int)Math.Round(MovieWriter.FramesIn(roundSeconds) / (double)FramesPerPicture));
        for (var i = 0; i < count; i++) Add(movie, pen => draw(pen, i / (float)count));
        for (var frame = 0; frame < MovieWriter.FramesIn(seconds); frame++)
            movie.AddFrame((int)(MovieWriter.TimeOf(frame) / roundSeconds % 1 * count));
        return movie.ToBytes(sound);
    }

    /// <summary>Draws a film that plays once; the function gets the seconds.</summary>
    public static byte[] Once(double seconds, Action<Pen, float> draw)
    {
        var movie = new MovieWriter(Width, Height);
        for (var frame = 0; frame < MovieWriter.FramesIn(seconds); frame++)
        {
            if (frame % FramesPerPicture == 0) Add(movie, pen => draw(pen, (float)MovieWriter.TimeOf(frame)));
            movie.AddFrame(frame / FramesPerPicture);
        }
        return movie.ToBytes();
    }

    /// <summary>A single picture that stays for a few seconds.</summary>
    public static byte[] Still(Action<Pen> draw)
    {
        var movie = new MovieWriter(1280, 720);
        using var picture = Studio.Render(1280, 720, canvas => draw(new Pen(canvas)));
        var only = movie.AddPicture(picture);
        for (var frame = 0; frame < MovieWriter.FramesIn(5); frame++) movie.AddFrame(only);
        return movie.ToBytes();
    }

    /// <summary>A film of more pictures than a loop has.</summary>
    public static MovieWriter Long() => new(Width, Height, isSmall: true);

    /// <summary>Draws a picture in the units of the stage.</summary>
    public static int Add(MovieWriter movie, Action<Pen> draw)
    {
        using var picture = Studio.Render(Width, Height, canvas =>
        {
            canvas.Scale(Width / 1280f);
            draw(new Pen(canvas));
        }, SKAlphaType.Opaque);
        return movie.AddPicture(picture);
    }
}

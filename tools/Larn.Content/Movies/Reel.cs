using Larn.Content.Art;
using SkiaSharp;

namespace Larn.Content.Movies;

/// <summary>Draws movies of the stage from a function of time.</summary>
public static class Reel
{
    public const int Width = 800, Height = 450;

    /// <summary>Every picture stands for two frames: the eye does not tell, and the file is half as large.</summary>
    private const int FramesPerPicture = 2;

    /// <summary>Draws one round, given its phase from 0 to 1, and repeats it in time with the music to the end.</summary>
    public static byte[] Loop(double roundSeconds, double seconds, Action<Pen, float> draw, MovieWriter? movie = null)
    {
        movie ??= new(Width, Height);
        var count = Math.Max(1, (int)Math.Round(MovieWriter.FramesIn(roundSeconds) / (double)FramesPerPicture));
        Take(movie, count, (pen, i) => draw(pen, i / (float)count));
        for (var frame = 0; frame < MovieWriter.FramesIn(seconds); frame++)
            movie.AddFrame((int)(MovieWriter.TimeOf(frame) / roundSeconds % 1 * count));
        return movie.ToBytes();
    }

    /// <summary>Draws a short film that plays once, as sharp and smooth as the game itself; the function gets the seconds.</summary>
    public static byte[] Once(double seconds, Action<Pen, float> draw)
    {
        var movie = Large();
        var frames = MovieWriter.FramesIn(seconds);
        Take(movie, frames, (pen, i) => draw(pen, (float)MovieWriter.TimeOf(i)));
        for (var frame = 0; frame < frames; frame++) movie.AddFrame(frame);
        return movie.ToBytes();
    }

    /// <summary>A single picture that stays for a few seconds.</summary>
    public static byte[] Still(Action<Pen> draw)
    {
        var movie = new MovieWriter(1280, 720);
        using var picture = Studio.Render(1280, 720, canvas => draw(new Pen(canvas)));
        var only = movie.AddPicture(movie.Encode(picture));
        for (var frame = 0; frame < MovieWriter.FramesIn(5); frame++) movie.AddFrame(only);
        return movie.ToBytes();
    }

    /// <summary>For what fills the whole window for a few seconds.</summary>
    public static MovieWriter Large() => new(1280, 720, quality: 60);

    /// <summary>Draws pictures in the units of the stage, on all cores that are free.</summary>
    /// <returns>The number of the first of them.</returns>
    public static int Take(MovieWriter movie, int count, Action<Pen, int> draw)
    {
        var pictures = new byte[count][];
        Parallel.For(0, count, i =>
        {
            using var picture = Studio.Render(movie.Width, movie.Height, canvas =>
            {
                canvas.Scale(movie.Width / 1280f);
                draw(new Pen(canvas), i);
            }, SKAlphaType.Opaque);
            pictures[i] = movie.Encode(picture);
        });
        return pictures.Select(movie.AddPicture).ToList()[0];
    }
}

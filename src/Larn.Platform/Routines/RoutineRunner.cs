/*
 * Advances live routines in two passes: Step for ordinary waits, EndFrame for Wait.EndOfFrame,
 * whose IsOver stays false.
 */
namespace Larn.Platform.Routines;

public sealed class RoutineRunner
{
    private readonly List<Routine> routines = [];

    internal Routine Start(Node owner, IEnumerable<Wait?> steps)
    {
        var routine = owner.Own(new Routine(owner, steps));
        // On a destroyed node Own has already stopped the routine, so no step runs.
        routine.Advance();
        if (!routine.IsOver) routines.Add(routine);
        return routine;
    }

    internal void Step()
    {
        // With the count taken first, routines started meanwhile wait for a later pass.
        for (int i = 0, count = routines.Count; i < count; i++)
            if (!routines[i].WaitsForDrawing) routines[i].Step();
        routines.RemoveAll(static routine => routine.IsOver);
    }

    internal void EndFrame()
    {
        for (int i = 0, count = routines.Count; i < count; i++)
            if (routines[i].WaitsForDrawing) routines[i].Advance();
    }
}

/*
 * Finds the repository by climbing from the tests' own folder to the first that holds Larn.slnx,
 * and resolves paths against it; an empty path gives the root.
 */
namespace Larn.Content.Tests;

internal static class Repository
{
    private static readonly string Root = Find(new DirectoryInfo(AppContext.BaseDirectory));

    public static string Path(string path) => System.IO.Path.Combine(Root, path);

    private static string Find(DirectoryInfo? folder) =>
        folder == null ? throw new DirectoryNotFoundException("The tests run outside the repository.")
        : File.Exists(System.IO.Path.Combine(folder.FullName, "Larn.slnx")) ? folder.FullName : Find(folder.Parent);
}

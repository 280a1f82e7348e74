using System.Runtime.CompilerServices;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Tidemark.Game.Tests;

public sealed class FoundationTests
{
    private const string Usings = """
        global using System; global using System.Collections.Generic; global using System.IO; global using System.Linq;
        global using System.Threading; global using System.Threading.Tasks; global using Tidemark.Engine;
        """;

    /// <summary>All other folders use Foundation. So it is compiled alone, where names from the other folders are unknown.</summary>
    [Fact]
    public void TheFoundationKnowsNothingOfTheOtherFolders()
    {
        var sources = Directory.EnumerateFiles(FindFoundation(), "*.cs", SearchOption.AllDirectories)
            .Select(path => CSharpSyntaxTree.ParseText(File.ReadAllText(path), path: path));
        var libraries = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator)
            .Where(path => Path.GetFileName(path) is not ("Tidemark.Game.dll" or "Tidemark.Game.Tests.dll"));
        var alone = CSharpCompilation.Create("Tidemark.Game", [CSharpSyntaxTree.ParseText(Usings), .. sources],
            libraries.Select(path => MetadataReference.CreateFromFile(path)),
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary, allowUnsafe: true, nullableContextOptions: NullableContextOptions.Enable));
        Assert.Empty(alone.GetDiagnostics().Where(found => found.Severity == DiagnosticSeverity.Error));
    }

    private static string FindFoundation([CallerFilePath] string here = "") => Path.Combine(here, "../../../src/Game/Foundation");
}

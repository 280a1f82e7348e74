namespace Tidemark.Engine;

/// <summary>The forms in which content writes the values of a type.</summary>
internal enum ValueShape
{
    /// <summary>One text, such as a number or a colour.</summary>
    Plain,
    List,
    Map,
    Curve,

    /// <summary>A class or struct of authored fields.</summary>
    Record,

    /// <summary>The object that another file describes, given by the file's name.</summary>
    File,

    /// <summary>A scene object or component, given by a path or a prefab's name.</summary>
    Reference,
}

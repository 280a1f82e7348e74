using System.Diagnostics;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Measures how long pictures take. The answers come some pictures later, so that nothing has to wait for the graphics card.</summary>
internal sealed class PictureClock(GL gl) : IDisposable
{
    private const int Delay = 4;

    private readonly uint[] _queries = [.. Enumerable.Range(0, Delay).Select(_ => gl.GenQuery())];
    private readonly double[] _own = new double[Delay];
    private int _pictures;
    private long _start;

    /// <summary>Begins a picture, and tells how many milliseconds an earlier one took, if that is known.</summary>
    public double? Begin()
    {
        var query = _queries[_pictures % Delay];
        double? last = null;
        if (_pictures >= Delay)
        {
            gl.GetQueryObject(query, QueryObjectParameterName.ResultAvailable, out int isThere);
            if (isThere != 0)
            {
                gl.GetQueryObject(query, QueryObjectParameterName.Result, out ulong nanoseconds);
                last = Math.Max(nanoseconds / 1e6, _own[_pictures % Delay]);
            }
        }
        gl.BeginQuery(QueryTarget.TimeElapsed, query);
        _start = Stopwatch.GetTimestamp();
        return last;
    }

    public void End()
    {
        _own[_pictures % Delay] = Stopwatch.GetElapsedTime(_start).TotalMilliseconds;
        gl.EndQuery(QueryTarget.TimeElapsed);
        _pictures++;
    }

    public void Dispose() => gl.DeleteQueries((uint)_queries.Length, _queries);
}
